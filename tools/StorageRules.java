import com.google.common.util.concurrent.Futures;
import com.google.common.util.concurrent.ListenableFuture;
import com.google.firebase.rules.lang.CompileResult;
import com.google.firebase.rules.lang.FirebaseRulesProtoCompiler;
import com.google.firebase.rules.lang.common.FirebaseRulesLangOptions;
import com.google.firebase.rules.runtime.common.AsyncRuntimeFunction;
import com.google.firebase.rules.runtime.evaluators.AuthRuleEvaluator.RuleContext;
import com.google.firebase.rules.runtime.impl.DefaultEvaluator;
import com.google.firebase.rules.runtime.v1.ExecutionRequest;
import com.google.firebase.rules.runtime.v1.ExecutionResponse;
import com.google.firebase.rules.runtime.v1.ExpressionValue;
import com.google.firebase.rules.v1.Source;
import com.google.gson.JsonArray;
import com.google.gson.JsonElement;
import com.google.gson.JsonObject;
import com.google.gson.JsonParser;
import com.google.protobuf.Message;
import com.google.protobuf.util.JsonFormat;
import java.net.URI;
import java.net.http.HttpClient;
import java.net.http.HttpRequest;
import java.net.http.HttpResponse.BodyHandlers;
import java.util.HashMap;
import java.util.Map;
import java.util.Scanner;
import java.util.stream.Collectors;

/**
 * Lets the platform's file emulator ask whether a file may be read or written. Its own program for
 * that needs a download; this one uses the same engine, which the installed Firestore emulator has.
 * Each line it reads is a question, and each line it writes an answer.
 */
public final class StorageRules {
  private static final String DOCUMENTS =
      "http://" + System.getenv("FIRESTORE_EMULATOR_HOST") + "/v1/projects/"
          + System.getenv("GCLOUD_PROJECT");
  private static final HttpClient HTTP = HttpClient.newHttpClient();
  private static final Map<String, DefaultEvaluator> RULESETS = new HashMap<>();

  public static void main(String[] arguments) throws Exception {
    Scanner lines = new Scanner(System.in, "UTF-8");
    // The emulator waits for this answer before it asks.
    System.out.println("{\"id\":-1,\"status\":\"ok\"}");
    while (lines.hasNextLine()) {
      JsonObject question = JsonParser.parseString(lines.nextLine()).getAsJsonObject();
      JsonObject answer = new JsonObject();
      answer.add("id", question.get("id"));
      answer.addProperty("status", "ok");
      answer.add("warnings", new JsonArray());
      answer.add("errors", new JsonArray());
      answer.add("result", new JsonObject());
      JsonObject context = question.getAsJsonObject("context");
      if (question.get("action").getAsString().equals("load_ruleset")) load(context, answer);
      else verify(context, answer);
      System.out.println(answer);
    }
  }

  private static void load(JsonObject context, JsonObject answer) throws Exception {
    FirebaseRulesLangOptions options =
        FirebaseRulesLangOptions.builder()
            .allowTernaryOperator(true)
            .allowCrossServiceRules(true)
            .build();
    CompileResult compiled =
        FirebaseRulesProtoCompiler.createStandalone(options)
            .compile(read(context.get("source"), Source.newBuilder()).build());
    if (compiled.hasCompilationError()) {
      compiled.getIssues().forEach(issue -> answer.getAsJsonArray("errors").add(issue.toString()));
      return;
    }
    RULESETS.put(
        context.get("rulesetName").getAsString(), new DefaultEvaluator(compiled.getRulesetAst()));
    answer.getAsJsonObject("result").addProperty("rulesVersion", 2);
  }

  private static void verify(JsonObject context, JsonObject answer) throws Exception {
    RuleContext.Builder request =
        RuleContext.builder()
            .service("firebase.storage")
            .method(context.get("method").getAsString())
            .path(context.get("path").getAsString())
            .supplyFunction(new DocumentFunction("firestore.get"))
            .supplyFunction(new DocumentFunction("firestore.exists"));
    for (var variable : context.getAsJsonObject("variables").entrySet()) {
      ExpressionValue.Builder value = read(variable.getValue(), ExpressionValue.newBuilder());
      request.supplyVariable(variable.getKey(), value.build());
    }
    boolean isAllowed = false;
    try {
      DefaultEvaluator rules = RULESETS.get(context.get("rulesetName").getAsString());
      isAllowed = rules.evaluate(request.build()).get().permit();
    } catch (Exception error) {
      // A rule that asks for a missing field refuses.
      answer.getAsJsonArray("warnings").add(String.valueOf(error.getMessage()));
    }
    answer.getAsJsonObject("result").addProperty("permit", isAllowed);
  }

  private static <B extends Message.Builder> B read(JsonElement json, B builder) throws Exception {
    JsonFormat.parser().ignoringUnknownFields().merge(json.toString(), builder);
    return builder;
  }

  private record DocumentFunction(String name) implements AsyncRuntimeFunction {
    @Override
    public ListenableFuture<ExecutionResponse> execute(ExecutionRequest request) {
      String path =
          request.getArguments(0).getPathValue().getSegmentsList().stream()
              .map(segment -> "/" + segment.getSimple())
              .collect(Collectors.joining());
      try {
        var document =
            HTTP.send(
                HttpRequest.newBuilder(URI.create(DOCUMENTS + path))
                    .header("Authorization", "Bearer owner")
                    .build(),
                BodyHandlers.ofString());
        boolean isThere = document.statusCode() == 200;
        JsonObject value = new JsonObject();
        if (name.equals("firestore.exists")) value.addProperty("boolValue", isThere);
        else if (isThere) value = documentValue(JsonParser.parseString(document.body()));
        else throw new IllegalArgumentException("There is no document " + path);
        return Futures.immediateFuture(
            ExecutionResponse.newBuilder()
                .setValue(read(value, ExpressionValue.newBuilder()))
                .build());
      } catch (Exception error) {
        return Futures.immediateFailedFuture(error);
      }
    }
  }

  private static JsonObject documentValue(JsonElement document) {
    JsonObject data = new JsonObject();
    data.add("mapValue", document.getAsJsonObject());
    JsonObject fields = new JsonObject();
    fields.add("data", expression(data));
    return mapOf(fields);
  }

  /** Documents name some kinds of values in another way than rules do. */
  private static JsonObject expression(JsonObject value) {
    var only = value.entrySet().iterator().next();
    JsonObject result = new JsonObject();
    switch (only.getKey()) {
      case "integerValue" -> result.add("intValue", only.getValue());
      case "doubleValue" -> result.add("floatValue", only.getValue());
      case "booleanValue" -> result.add("boolValue", only.getValue());
      case "arrayValue" -> {
        JsonArray values = new JsonArray();
        JsonElement given = only.getValue().getAsJsonObject().get("values");
        if (given != null) given.getAsJsonArray().forEach(one -> values.add(expression(one.getAsJsonObject())));
        JsonObject list = new JsonObject();
        list.add("values", values);
        result.add("listValue", list);
      }
      case "mapValue" -> {
        JsonObject fields = new JsonObject();
        JsonElement given = only.getValue().getAsJsonObject().get("fields");
        if (given != null)
          given.getAsJsonObject().entrySet()
              .forEach(one -> fields.add(one.getKey(), expression(one.getValue().getAsJsonObject())));
        return mapOf(fields);
      }
      default -> result.add(only.getKey(), only.getValue());
    }
    return result;
  }

  private static JsonObject mapOf(JsonObject fields) {
    JsonObject map = new JsonObject();
    map.add("fields", fields);
    JsonObject value = new JsonObject();
    value.add("mapValue", map);
    return value;
  }
}

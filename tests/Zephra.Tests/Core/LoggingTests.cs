/*
 * Follows log records from the logging calls to the bodies that reach the fake servers, and crash
 * metadata into the written report. The constructor wires a LogItLogger into both the injector and
 * Log.Handler, with an in-memory console behind it. Records leave only when the loop steps, so a
 * test logs first, calls NextFrame, and then looks at what was sent. The configuration, the
 * injector and the log handler are reached through statics, which is why they are set up again for
 * each test and the runtime is disposed after it.
 */
using Newtonsoft.Json.Linq;
using Zephra.Tests.Net;

namespace Zephra.Tests;

public sealed class LoggingTests : IDisposable
{
    /// <summary>
    /// Field initialisers run from top to bottom and before the constructor body, so the runtime
    /// exists before the servers are installed and before ServiceLocator is used.
    /// </summary>
    private readonly Runtime runtime = new();
    private readonly FakeServers servers = FakeServers.Install();
    private readonly ConsoleInMemory console = new();
    /// <summary>
    /// Kept in a field because GameConfig holds this same object: a test can change the tags after
    /// the logger was built and the logger still sees them.
    /// </summary>
    private readonly LogConfig config = new() { LogglyUrl = "http://127.0.0.1/log", Tags = "game" };
    private readonly LogItLogger logger;

    public LoggingTests()
    {
        GameConfig.Instance = new GameConfig
        {
            LogConfig = config,
            EnvironmentConfig = new EnvironmentConfig { EnvironmentElements = [new() { EnvironmentId = "BUILD_PRODUCTION" }] },
        };
        var injector = ServiceLocator.GetInstance<IInjector>();
        injector.Register<IDeviceInfo, DeviceInfo>();
        logger = new LogItLogger(console);
        injector.Register<ILogIt>(logger);
        Log.Handler = logger;
    }

    /// <summary>
    /// Parses the bodies afresh at each use, so it reflects what has been sent up to that moment.
    /// </summary>
    private List<JToken> SentErrors => [.. servers.Sent.Select(exchange => JObject.Parse(exchange.Body)["error"]!)];

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void An_error_goes_to_the_collector_once_without_its_secrets()
    {
        // The same error is reported twice within one frame, and just one record may come of it.
        for (var i = 0; i < 2; i++)
            Report("""Refused {"password":"hidden"} """ + new string('x', 300), "token=hidden");
        Log.Warning("not sent");
        NextFrame();

        var error = Assert.Single(SentErrors);
        // Masking shortens the opening to 25 characters, and with 230 of the 300 x's the message
        // is 255 long. Cutting at 255 before masking would have left only 225 x's.
        Assert.Equal("""Refused {"password":***} """ + new string('x', 230), (string?)error["message"]);
        Assert.Equal("token=***", (string?)error["messageContext"]);
        Assert.Equal("Load", (string?)error["method"]);
        // The folder is dropped from the path, and the place is put on a line of its own ahead of
        // the stack trace.
        Assert.StartsWith("Data.cs:12 at Load ()" + Environment.NewLine, (string?)error["stackTrace"], StringComparison.Ordinal);
        Assert.Empty(console.Messages);

        // Passes file, member and line explicitly, so that the expected place does not depend on
        // where this test stands.
        void Report(string message, string context) => logger.LogError(message, context, @"C:\game\Data.cs", "Load", 12);
    }

    [Fact]
    public async Task After_an_exception_the_collector_is_left_alone_until_the_scene_changes()
    {
        // The exception closes the collector only from the next frame on: the error logged right
        // after it is still sent, while the one after the frame is dropped.
        Log.Exception(new InvalidOperationException("broken"), "while loading");
        Log.Error("was queued before");
        NextFrame();
        Log.Error("is not heard");
        NextFrame();

        Assert.Equal(["InvalidOperationException: broken", "was queued before"], SentErrors.Select(error => (string?)error["message"]));
        Assert.Equal("while loading", (string?)SentErrors[0]["messageContext"]);
        // An exception also leaves its context on the console, which the plain errors do not.
        Assert.Equal(["while loading"], console.Messages);

        // The unload is started, then a frame is stepped, and only then is it awaited, because the
        // loop moves only when the test steps it.
        var unloading = runtime.Scenes.Unload(runtime.Scenes.Active);
        NextFrame();
        await unloading;
        Log.Error("is heard again");
        NextFrame();
        // Two records from before the scene change and one from after it; the error in between
        // stays lost and is not sent late.
        Assert.Equal(3, servers.Sent.Count);
    }

    [Fact]
    public void A_failure_is_reported_with_its_place_even_before_there_is_a_logger()
    {
        Report.Error("A shoe is lost", "left");
        NextFrame();
        var trace = ((string)SentErrors[0]["stackTrace"]!).Split(Environment.NewLine);
        // The first line of the trace gives the caller's file, line and member; the second is the
        // first real stack frame, which must be the test itself and not the reporting helper.
        Assert.Matches(@"^LoggingTests\.cs:\d+ at A_failure_is_reported", trace[0]);
        Assert.Contains("LoggingTests.A_failure_is_reported", trace[1], StringComparison.Ordinal);

        // Takes the logger away from both places where the constructor put it, so that the reports
        // have only the console left.
        ServiceLocator.GetInstance<IInjector>().Unregister<ILogIt>();
        Log.Handler = console;
        Report.Error("A shoe is lost", "left");
        // The task has already failed when Detach gets it, and the text given to Detach is what
        // the console shows.
        Task.FromException(new InvalidOperationException("broken")).Detach("A hat is lost");
        // Without a collector, place, message and context are joined in one line. The \w+ stands
        // for the rest of the method's name.
        Assert.Matches(@"^LoggingTests\.cs:\d+ at A_failure_is_reported\w+ \(\)\. A shoe is lost \(left\)$", console.Messages[0]);
        Assert.Equal("A hat is lost", console.Messages[1]);
    }

    /// <summary>
    /// Zephra comes first and is joined to the build's tags by a comma; with empty tags no comma is
    /// left over.
    /// </summary>
    [Theory]
    [InlineData("", true, "Zephra")]
    [InlineData("game", true, "Zephra,game")]
    [InlineData("game", false, "game")]
    public void Records_are_sent_under_the_tags_of_the_build(string tags, bool alsoFramework, string expected)
    {
        (config.Tags, config.AlsoLogZephraErrors) = (tags, alsoFramework);

        // The trace names a Zephra type in each row, yet the third row is tagged with game alone
        // because the flag is off.
        logger.SendLog("message", null, "   at Zephra.Core.Thing.Do()", LogLevel.Error);
        NextFrame();

        Assert.Equal(["http://127.0.0.1/log/tag/" + expected], servers.Urls);
    }

    [Fact]
    public void A_record_has_its_members_where_the_collector_looks_for_them()
    {
        logger.SendLog("message", null, "", LogLevel.Error);
        NextFrame();

        var record = JObject.Parse(servers.Sent[0].Body);
        // Compares sequences, so the order of the members is fixed along with their names.
        Assert.Equal(["hostname", "level", "tag", "session", "application", "hardware", "error"], record.Properties().Select(member => member.Name));
        Assert.Equal("ERROR", (string?)record["level"]);
        Assert.Equal("""{"user":{"id":"N/A","name":"N/A"},"domain":"N/A"}""", record["session"]!.ToString(Newtonsoft.Json.Formatting.None));
        // With an empty stack trace there is no method to name, and N/A takes its place.
        Assert.Equal("N/A", (string?)record["error"]!["method"]);
        var device = ServiceLocator.GetInstance<IDeviceInfo>();
        // The fingerprint serves as host name too, while the user's device id must not appear
        // anywhere in the body.
        Assert.Equal((device.HardwareFingerprint, device.HardwareFingerprint), ((string?)record["hostname"], (string?)record["hardware"]!["fingerprint"]));
        Assert.DoesNotContain(device.UserDeviceId, servers.Sent[0].Body, StringComparison.Ordinal);
    }

    [Fact]
    public void A_crash_report_says_where_the_player_was_but_not_his_secrets()
    {
        // With room for two entries, the four reports below leave only scene B and the step in the
        // history. The reporter writes to the shared MetadataHandler, and the crash report shows
        // what was stored there.
        var reporter = new MetadataReporter(MetadataHandler.Instance) { HistorySize = 2 };
        foreach (var scene in new[] { "A", "A", "B" })
            reporter.ReportSceneLoaded(scene);
        reporter.ReportStep("token=hidden");

        var report = File.ReadAllText(CrashReports.Instance.Write(new InvalidOperationException("the end"))!);

        Assert.Contains("last_scene_loaded: B", report, StringComparison.Ordinal);
        Assert.Contains("last_step: Step: token=***", report, StringComparison.Ordinal);
        Assert.Contains("step_history: [\"Scene Loaded: B\",\"Step: token=***", report, StringComparison.Ordinal);
        Assert.Contains("the end", report, StringComparison.Ordinal);
    }

    /// <summary>
    /// Steps the loop by a tenth of a second, which sends what was queued; without it servers.Sent
    /// has nothing new to show.
    /// </summary>
    private void NextFrame() => runtime.Loop.Step(0.1);
}

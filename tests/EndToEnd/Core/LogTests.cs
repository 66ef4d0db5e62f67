/*
 * Logs one error through the game's logger to a backend run by the test, and reads back the
 * report, in which the value of the token must be masked.
 */
using Engine;
using Newtonsoft.Json.Linq;
using Vyx2;
using Zephra.Core;

namespace EndToEnd.Core;

public sealed class LogTests
{
    [Fact]
    public void An_error_of_the_client_is_kept_by_the_backends_log_collector()
    {
        using var backend = new OwnBackend();
        using var runtime = new Runtime(new RuntimeOptions { Time = TimeProvider.System }.WithGameNames());
        BackendAddress.Value = backend.Server.Address;
        ServiceLocator.GetInstance<IInjector>().Register<IDeviceInfo, DeviceInfo>();
        ILogIt logger = new LogItLogger(Log.Handler);
        ServiceLocator.GetInstance<IInjector>().Register(logger);

        logger.LogError("The shop is empty", "refresh_token=hidden");
        var reports = backend.Server.Control.Reports;
        // The report arrives later, so the loop runs until the count rises. Single then proves
        // that one error made one report.
        Finish(App.Loop.Until(() => reports.Count > 0));

        var report = Assert.Single(reports);
        Assert.Equal(("logcollector", "vyx2,desktop"), (report.ServiceId, report.Subject));
        var error = JObject.Parse(report.Body)["error"]!;
        Assert.Equal(("The shop is empty", "refresh_token=***"), ((string?)error["message"], (string?)error["messageContext"]));
    }
}

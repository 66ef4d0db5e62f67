/*
 * Sends an error through the client's logger to a local backend and checks the report that arrives
 * there, including that the token in its context is masked.
 */
using Engine;
using LocalBackend;
using Newtonsoft.Json.Linq;
using Vyx2;
using Zephra.Configuration;
using Zephra.Core;
using Zephra.Device;

namespace EndToEnd.Logging;

public sealed class LogTests
{
    [Fact]
    public async Task An_error_of_the_client_is_kept_by_the_backends_log_collector()
    {
        await using var backend = await LocalBackendServer.StartAsync();
        using var runtime = new Runtime(new RuntimeOptions { Time = TimeProvider.System }.WithGameNames());
        BackendAddress.Value = backend.Address;
        ServiceLocator.GetInstance<IInjector>().Register<IDeviceInfo, DeviceInfo>();
        ILogIt logger = new LogItLogger(Log.Handler);
        ServiceLocator.GetInstance<IInjector>().Register(logger);

        logger.LogError("The shop is empty", "refresh_token=hidden");
        // Frames must run for the report to go out. The wait ends with the first report or after
        // 500 rounds, about ten seconds at 20 milliseconds each, and the assertion below then
        // fails on an empty list.
        for (var i = 0; i < 500 && backend.Control.Reports.Count == 0; i++)
        {
            runtime.Loop.Step(0.02);
            runtime.Loop.WaitForWork(TimeSpan.FromMilliseconds(20));
        }

        var report = Assert.Single(backend.Control.Reports);
        Assert.Equal(("logcollector", "vyx2,desktop"), (report.ServiceId, report.Subject));
        var error = JObject.Parse(report.Body)["error"]!;
        Assert.Equal(("The shop is empty", "refresh_token=***"), ((string?)error["message"], (string?)error["messageContext"]));
    }
}

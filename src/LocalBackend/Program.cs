using System.Runtime.InteropServices;
using LocalBackend;

PatientConsole.Use();
if (args is ["--wire", var page])
{
    await using var sample = await LocalBackendServer.StartAsync();
    File.WriteAllText(page, sample.DescribeWire());
    return 0;
}

if (args.Contains("--help"))
{
    Console.WriteLine(CommandLine.Usage);
    return 0;
}

if (!CommandLine.TryParse(args, out var options, out var order, out var problem))
{
    Console.Error.WriteLine(problem);
    Console.Error.WriteLine(CommandLine.Usage);
    return 2;
}

if (order is not null)
{
    var (isDone, answer) = order.CarryOut(options.DataFolder!);
    Console.WriteLine(answer);
    return isDone ? 0 : 1;
}

var backend = new GroupBackend(options);
using var ended = new ManualResetEventSlim();
var end = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
using var termination = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);

// Sent when the console window is closed.
using var farewell = PosixSignalRegistration.Create(PosixSignal.SIGHUP, End);
var hasEndedByOrder = await backend.Run(end.Task);
ended.Set();
return hasEndedByOrder ? 0 : 1;

// Without this, the runtime would end the process at once, perhaps in the middle of a change.
// After the window was closed, Windows ends the process as soon as this method returns.
void End(PosixSignalContext signal)
{
    if (backend.IsStarting)
        return;

    signal.Cancel = true;
    end.TrySetResult();
    if (signal.Signal == PosixSignal.SIGHUP)
        ended.Wait();
}

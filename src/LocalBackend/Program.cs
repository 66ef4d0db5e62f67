using System.Runtime.InteropServices;
using LocalBackend;
using Microsoft.Data.Sqlite;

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

var server = await Start(options);
if (server is null)
    return 1;

if (server.Recovery is var (damaged, restoredFrom))
    Console.Error.WriteLine($"The state was damaged and was kept as {damaged}. The backend {(restoredFrom is null ? "begins anew" : $"goes on from its copy of {restoredFrom:g}")}.");
Console.WriteLine($"The backend listens at {server.Address} and keeps its state in {server.DataFolder}. Ctrl+C ends it.");

using var ended = new ManualResetEventSlim();
var end = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
using var termination = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);

// Sent when the console window is closed.
using var farewell = PosixSignalRegistration.Create(PosixSignal.SIGHUP, End);
await end.Task;
await server.DisposeAsync();
ended.Set();
return 0;

static async Task<LocalBackendServer?> Start(LocalBackendOptions options)
{
    try
    {
        return await LocalBackendServer.StartAsync(options);
    }
    catch (Exception problem) when (problem is IOException or UnauthorizedAccessException or SqliteException)
    {
        Console.Error.WriteLine($"The backend cannot start at port {options.Port} with its state in {options.DataFolder}: {problem.Message}");
        return null;
    }
}

// Without this, the runtime would end the process at once, perhaps in the middle of a change.
// After the window was closed, Windows ends the process as soon as this method returns.
void End(PosixSignalContext signal)
{
    signal.Cancel = true;
    end.TrySetResult();
    if (signal.Signal == PosixSignal.SIGHUP)
        ended.Wait();
}

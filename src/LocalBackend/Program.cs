using LocalBackend;

if (!CommandLine.TryParse(args, out var options, out var problem))
{
    Console.Error.WriteLine(problem);
    Console.Error.WriteLine("Use: --port NUMBER (default 7700) --data FOLDER (default: a folder of the user)");
    return 2;
}

await using var server = await LocalBackendServer.StartAsync(options);
Console.WriteLine($"The backend listens at {server.Address} and keeps its state in {server.DataFolder}. Ctrl+C ends it.");

var end = new TaskCompletionSource();
Console.CancelKeyPress += (_, press) =>
{
    press.Cancel = true;
    end.TrySetResult();
};
AppDomain.CurrentDomain.ProcessExit += (_, _) => end.TrySetResult();
await end.Task;
return 0;

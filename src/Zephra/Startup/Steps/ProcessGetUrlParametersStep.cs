namespace Zephra.Startup;

/// <summary>Stores the parameters of the link that opened the program.</summary>
public sealed class ProcessGetUrlParametersStep() : BootstrapStepBase(nameof(ProcessGetUrlParametersStep))
{
    protected override Task RunInternal(CancellationToken token)
    {
        Managers.AppManager.Parameters = Read(App.Platform.LaunchUrl);
        return Task.CompletedTask;
    }

    /// <summary>Gives no parameters for an invalid link. That must not stop the start, since anyone can write a link.</summary>
    internal static Dictionary<string, string> Read(string launchUrl)
    {
        var parameters = new Dictionary<string, string>();
        if (launchUrl.Length == 0)
            return parameters;

        if (!Uri.TryCreate(launchUrl, UriKind.Absolute, out var address))
        {
            Log.Error("The address by which the program was opened is none");
            return parameters;
        }

        foreach (var piece in address.Query.TrimStart('?').Split('&', StringSplitOptions.RemoveEmptyEntries))
        {
            if (piece.Split('=', StringSplitOptions.RemoveEmptyEntries) is [var key, var value])
                parameters[key] = value;
            else
                parameters[piece] = "";
        }

        return parameters;
    }
}

namespace Zephra.UI;

public static class LoadableExtensions
{
    /// <summary>Calls a method for each click on a button of the screen; the button is found by its id.</summary>
    public static ButtonUI? OnClick(this UILoadable screen, string buttonId, Action click)
    {
        var button = screen.GetComponentById<ButtonUI>(buttonId);
        button?.Clicked += click;
        return button;
    }

    /// <summary>Waits until the screen has loaded. Throws <see cref="OperationCanceledException"/> if it fails to load or is closed.</summary>
    public static async Task<T> WaitUntilLoaded<T>(this T screen, CancellationToken token)
        where T : UILoadable
    {
        await App.Loop.Until(() => !screen.IsOpen() || screen.IsLoaded(), token);
        return screen.IsOpen() ? screen : throw new OperationCanceledException($"{screen.ResourceId} did not open.");
    }

    /// <summary>Whether the screen is loaded or about to be: it has neither failed nor been closed.</summary>
    public static bool IsOpen(this UILoadable screen) =>
        screen.IsAlive() && !screen.IsFailed() && screen.AssetState is not (LoadableState.Destroying or LoadableState.Destroyed);

    /// <summary>Closes the screen when the player logs out. Meant for screens that stay open when the scene changes.</summary>
    public static void CloseAtLogout(this UILoadable screen) => screen.Listen<LogoutEvent>(e =>
    {
        if (e.Type == LogoutEventType.LOGGED_OUT)
            screen.Close();
    });
}

namespace Zephra.UI;

public static class LoadableExtensions
{
    /// <summary>Answers the clicks on a button of the screen for as long as that button is there.</summary>
    public static ButtonUI? OnClick(this UILoadable screen, string buttonId, Action click)
    {
        var button = screen.GetComponentById<ButtonUI>(buttonId);
        button?.Clicked += click;
        return button;
    }

    /// <summary>Ends when the screen can be used. One that fails, or is closed before, counts as cancelled.</summary>
    public static async Task<T> WaitUntilLoaded<T>(this T screen, CancellationToken token)
        where T : UILoadable
    {
        await App.Loop.Until(() => !screen.IsOpen() || screen.IsLoaded(), token);
        return screen.IsOpen() ? screen : throw new OperationCanceledException($"{screen.ResourceId} did not open.");
    }

    /// <summary>Whether the screen is there, or will be.</summary>
    public static bool IsOpen(this UILoadable screen) =>
        screen.IsAlive() && !screen.IsFailed() && screen.AssetState is not (LoadableState.Destroying or LoadableState.Destroyed);

    /// <summary>For a screen that outlives the scene but not its player's stay.</summary>
    public static void CloseAtLogout(this UILoadable screen) => screen.Listen<LogoutEvent>(e =>
    {
        if (e.Type == LogoutEventType.LOGGED_OUT)
            screen.Close();
    });
}

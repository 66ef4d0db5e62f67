namespace Zephra.UI;

/// <summary>Closes a view after a time.</summary>
public sealed class TimedViewCloser : Component
{
    [Authored]
    private float SecondsToClose { get; set; } = 10f;

    /// <summary>The view to close; by default the one on the same object.</summary>
    [Authored]
    private View? View { get; set; }

    protected override void OnCreated() => _ = CloseLater();

    private async Task CloseLater()
    {
        try
        {
            await App.Loop.Seconds(SecondsToClose, Lifetime);
            (View.OrNull() ?? SceneObject.Get<View>())?.Close();
        }
        catch (OperationCanceledException)
        {
            // The view was closed before its time.
        }
    }
}

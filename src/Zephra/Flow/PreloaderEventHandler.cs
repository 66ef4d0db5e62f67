namespace Zephra.Flow;

/// <summary>Chooses where the player begins. There are no ways to sign in yet, so it is a scene that says that the game is ready.</summary>
public sealed class PreloaderEventHandler : IEventHandler<PreloaderEvent>
{
    private const string FirstScene = "Ready";

    public async void Execute(PreloaderEvent eventItem)
    {
        if (eventItem.Type != PreloaderEventType.FINISHED)
            return;

        try
        {
            await App.Scenes.Load(FirstScene).Completion;
            App.Lifecycle.MarkReady();
        }
        catch (OperationCanceledException)
        {
            // The player has left.
        }
    }
}

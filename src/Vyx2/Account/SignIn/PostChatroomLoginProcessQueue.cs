using Vyx2.Rooms;
using Zephra.UI;

namespace Vyx2.Account;

/// <summary>The processes that run when a player enters his first room, such as welcome popups. Each sign-in gets a new queue.</summary>
public sealed class PostChatroomLoginProcessQueue : IDisposable
{
    private static readonly StaticState<PostChatroomLoginProcessQueue?> Current = new(() => null);

    private readonly ProcessQueue gameInitializationQueue = new();
    private readonly CancellationTokenSource end = new();
    private bool hasBegun;

    public static PostChatroomLoginProcessQueue Instance => Current.Value ??= new PostChatroomLoginProcessQueue();

    public void EnqueueForInitialization(ProcessEnqueueable step) => gameInitializationQueue.Enqueue(step);

    /// <summary>Starts the queue as soon as the player is in a room. Further calls do nothing.</summary>
    public void Run()
    {
        if (hasBegun)
            return;

        hasBegun = true;
        RunInRoom().Detach("The player was not greeted in his first room");
    }

    public void Dispose()
    {
        end.Cancel();
        gameInitializationQueue.Dispose();
        if (Current.Value == this)
            Current.Value = null;
    }

    private static void OnInitializationQueueFailed(ProcessQueue queue)
    {
        if (queue.GetCurrent() is not ProcessEnqueueable step)
            return;

        Report.Error($"The game could not get ready after the sign-in: {step} has failed");
        if (step.ShouldShowFallbackMessage())
        {
            var message = $"VYX2 Game Initialization Failed on {step.GetDescription()}. Details: {step.FailReason}";
            FallbackPopup.OpenWith("Error", message, "OK", null, showCancel: false, "");
        }
    }

    private async Task RunInRoom()
    {
        await App.Loop.Until(() => CurrentMultiplayerChatRoom.Value is not null, end.Token);
        gameInitializationQueue.Run(null, OnInitializationQueueFailed);
    }
}

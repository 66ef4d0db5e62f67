using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Lets the flow go on when the player has nothing else before his eyes, and keeps notices away while the host talks then.</summary>
public sealed class WaitForRoom : WaitingUnit
{
    protected override async Task<ControlOutput?> Run(CancellationToken end)
    {
        var turn = new TaskCompletionSource();
        ServiceLocator.GetInstance<INotices>().Show(NoticeKind.Tour, _ => Task.FromResult(!turn.Task.IsCompleted && !end.IsCancellationRequested), Talk)
            .Detach("The tour waits for ever");
        await turn.Task.WaitAsync(end);
        return Exit;

        async Task Talk(CancellationToken token)
        {
            turn.SetResult();
            await App.Loop.NextFrame(token);
            await ConversationPopup.UntilSilence(token);
        }
    }
}

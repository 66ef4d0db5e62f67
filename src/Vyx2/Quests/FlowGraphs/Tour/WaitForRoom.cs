using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Waits until no popup or notice is open. Others are held back while the host talks afterwards.</summary>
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

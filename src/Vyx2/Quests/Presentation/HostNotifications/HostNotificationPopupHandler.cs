using Vyx2.Assets;
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Shows the messages of the host one after another.</summary>
public sealed class HostNotificationPopupHandler : BaseController, IDisposable
{
    private const string TaskCompletedSoundKey = "task_complete_event";

    private CancellationTokenSource silence = new();

    /// <summary>While true, new messages wait. Those that are already scheduled are still shown.</summary>
    public bool IsPause { get; set; }

    public static string GetHostUIResourceID() => HostNotificationView.ResourceID;

    public void Open(HostNotificationData data)
    {
        if (Managers.Initialized)
            Announce(data, silence.Token).Detach("The host could not say something");
    }

    /// <summary>Discards all waiting messages. Later ones are shown as usual.</summary>
    public void Dispose()
    {
        silence.Cancel();
        silence = new CancellationTokenSource();
    }

    private async Task Announce(HostNotificationData data, CancellationToken end)
    {
        await App.Loop.Until(() => !IsPause, end);
        await ServiceLocator.GetInstance<INotices>().Show(data.Kind, _ => Task.FromResult(!end.IsCancellationRequested && data.IsWanted()), Say);

        async Task Say(CancellationToken leave)
        {
            using var either = CancellationTokenSource.CreateLinkedTokenSource(leave, end);
            await Show(data, either.Token);
        }
    }

    /// <summary>Shows a message. If it is interrupted before half of its time, it is shown again later.</summary>
    private static async Task Show(HostNotificationData data, CancellationToken token)
    {
        if (await Managers.ViewManager.OpenExclusiveTemplateAsync<HostNotificationView>(data.UiResourceId, "Critical", token) is not { } view)
            return;

        var began = App.Clock.Time;
        view.ViewModel = ViewModelFactory.Create<HostNotificationViewModel>().WithContext(data);
        AudioMappingController.Instance.PlaySound(TaskCompletedSoundKey);
        using var end = CancellationTokenSource.CreateLinkedTokenSource(token);
        try
        {
            await Task.WhenAny(view.UntilClosed(end.Token), App.Loop.Until(() => !data.IsWanted(), end.Token)).Unwrap();
        }
        catch (OperationCanceledException) when (App.Clock.Time - began > ReadingTime.Of(data.Locale, data.FormatItems, data.TimeToExist) / 2)
        {
            // Interrupted, but the player has had enough time to read it.
        }
        finally
        {
            end.Cancel();
            view.Close();
        }
    }
}

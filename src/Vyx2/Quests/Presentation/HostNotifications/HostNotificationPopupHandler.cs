using Vyx2.Assets;
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Shows what the host has to say, one thing after the other.</summary>
public sealed class HostNotificationPopupHandler : BaseController, IDisposable
{
    private const string TaskCompletedSoundKey = "task_complete_event";

    private readonly Queue<HostNotificationData> hostNotificationPopups = new();
    private HostNotificationView? lastOpenedHost;
    private bool isShowing;

    /// <summary>While true, notices wait, unless a banner is on the screen: that hands over to the next.</summary>
    public bool IsPause
    {
        get;
        set
        {
            field = value;
            ResumeShowingNotification();
        }
    }

    public static string GetHostUIResourceID() => HostNotificationView.ResourceID;

    public void Open(HostNotificationData data)
    {
        if (!Managers.Initialized)
            return;

        hostNotificationPopups.Enqueue(data);
        ResumeShowingNotification();
    }

    /// <summary>Forgets all notices; new ones are shown as before.</summary>
    public void Dispose()
    {
        hostNotificationPopups.Clear();
        lastOpenedHost.OrNull()?.Close();
    }

    private void ResumeShowingNotification()
    {
        if (!IsPause && !isShowing)
            ShowAll().Detach("The host has not said all");
    }

    private async Task ShowAll()
    {
        isShowing = true;
        try
        {
            while (hostNotificationPopups.TryPeek(out var data))
                await OpenHostUI(data);
        }
        finally
        {
            isShowing = false;
        }
    }

    /// <summary>Ends when the banner is gone. One that cannot be opened does not hold up the others.</summary>
    private async Task OpenHostUI(HostNotificationData data)
    {
        try
        {
            lastOpenedHost = await OpenNewHostNotification(data);
            if (!IsFirst(data))
                lastOpenedHost?.Close();
            else if (lastOpenedHost is not null)
                AudioMappingController.Instance.PlaySound(TaskCompletedSoundKey);
            await App.Loop.Until(() => !lastOpenedHost.IsAlive());
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            ServiceLocator.GetInstance<ILogIt>().LogException(e, "The host could not say something");
        }
        finally
        {
            if (IsFirst(data))
                hostNotificationPopups.Dequeue();
        }
    }

    private static async Task<HostNotificationView?> OpenNewHostNotification(HostNotificationData data)
    {
        var view = await Managers.ViewManager.OpenExclusiveTemplateAsync<HostNotificationView>(data.UiResourceId, "Critical", CancellationToken.None);
        view?.ViewModel = ViewModelFactory.Create<HostNotificationViewModel>().WithContext(data);
        return view;
    }

    private bool IsFirst(HostNotificationData data) => hostNotificationPopups.TryPeek(out var first) && first == data;
}

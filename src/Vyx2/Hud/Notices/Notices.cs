using Vyx2.Rooms;
using Vyx2.UI;
using Zephra.Account;
using Zephra.Net;
using Zephra.UI;

namespace Vyx2.Hud;

/// <inheritdoc cref="INotices"/>
public sealed class Notices : INotices
{
    /// <summary>Seconds of calm before a notice.</summary>
    private const double Calm = 2;

    /// <summary>Seconds in which a click still means what the notice has covered.</summary>
    private const double Surprise = 0.5;

    /// <summary>Seconds after which nobody waits any more for a notice that does not open.</summary>
    private const double LongestLoad = 3;

    /// <summary>In the order in which they come.</summary>
    private readonly List<Notice> waiting = [];

    private double lastBusy;
    private double lastEnd = double.NegativeInfinity;
    private bool isRunning;

    /// <summary>Whether the player stands in a room, does nothing and has nothing else before his eyes.</summary>
    public static bool IsCalm =>
        PersistentUIManager.Instance.IsShown(PersistentUIType.MainUITopLeft) && CurrentMultiplayerChatRoom.Value is { IsActive: true } room
        && !ChatRoomManager.Instance.IsJoining && !Managers.SceneManager.IsChanging && !Managers.ViewManager.IsOpening
        && room.GetMyAvatarController() is not { IsWalking: true } && !App.Input.IsAnyButtonDown && App.Input.Touches.Count == 0 && !Writing.IsGoingOn
        && MainUiTop.Instance is not { IsLevelingUp: true } && !Screens.Any();

    /// <summary>All that lies on the layers, without what belongs to the main screen or leaves by itself.</summary>
    public static IEnumerable<SceneObject> Screens
    {
        get
        {
            foreach (var layer in Managers.UIManager.Layers)
            {
                foreach (var child in layer.Children)
                {
                    if (child.SceneObject is { ActiveSelf: true } part && part.Get<IBesideScreens>() is not { HasOpenScreen: false } && !PersistentUIManager.Instance.Owns(part))
                        yield return part;
                }
            }
        }
    }

    public Task<bool> Show(NoticeKind kind, Func<CancellationToken, Task<bool>> isWanted, Func<CancellationToken, Task> show, int order = 0)
    {
        var rules = NoticesConfig.Instance.Kinds;
        var notice = new Notice(rules.Find(rule => rule.Kind == kind)!, order, isWanted, show, DataModels.Get<UserSession>().CancellationToken);
        var next = waiting.FindIndex(other => (rules.IndexOf(other.Rule), other.Order).CompareTo((rules.IndexOf(notice.Rule), order)) > 0);
        waiting.Insert(next < 0 ? waiting.Count : next, notice);
        if (!isRunning)
            ShowAll().Detach("What the player should know waits for ever");
        return notice.End;
    }

    private async Task ShowAll()
    {
        isRunning = true;
        lastBusy = App.Clock.Time;
        try
        {
            while (waiting.Count > 0)
            {
                Notice? next = null;
                await App.Loop.Until(() => (next = FindNext()) is not null || waiting.Count == 0);
                if (next is not null)
                    await Give(next);
            }
        }
        finally
        {
            isRunning = false;
        }
    }

    private Notice? FindNext()
    {
        foreach (var notice in waiting.FindAll(static notice => notice.Session.IsCancellationRequested))
            Finish(notice);

        // What the player has clicked may still be fetching what it shows.
        Watch(isLoading: HttpRequest.IsAnyUnderWay || Managers.AssetManager.IsLoading);
        return waiting.Find(MayCome);
    }

    private void Watch(bool isLoading)
    {
        if (isLoading || !IsCalm)
            lastBusy = App.Clock.Time;
    }

    private bool MayCome(Notice notice) => notice.Rule.IsUrgent
        ? !Writing.IsGoingOn && !Managers.SceneManager.IsChanging
        : App.Clock.Time - lastBusy >= Calm && (!notice.Rule.NeedsPause || App.Clock.Time - lastEnd >= UnaskedPopups.Pause);

    private async Task Give(Notice notice)
    {
        try
        {
            var isWanted = notice.IsWanted();
            await App.Loop.Until(() =>
            {
                // Now it is the notice itself that loads.
                Watch(isLoading: false);
                return isWanted.IsCompleted;
            });
            if (!await isWanted || (MayCome(notice) && await ShowUntilSeen(notice)))
                Finish(notice);
        }
        catch (Exception e)
        {
            waiting.Remove(notice);
            notice.Fail(e);
        }
    }

    /// <summary>Whether it is over; a change of scene may have taken it away before the player was done with it.</summary>
    private async Task<bool> ShowUntilSeen(Notice notice)
    {
        using var stay = CancellationTokenSource.CreateLinkedTokenSource(notice.Session);
        Managers.SceneManager.Leaving += stay.Cancel;
        try
        {
            var showing = notice.Show(stay.Token);
            if (notice.Rule.IsFleeting)
                await MakeWay(showing, notice.Rule, stay);
            else
                IgnoreClicks(showing).Detach("A notice may take a click that was not meant for it");
            await showing;
            return true;
        }
        catch (OperationCanceledException) when (stay.IsCancellationRequested)
        {
            return notice.Session.IsCancellationRequested;
        }
        finally
        {
            Managers.SceneManager.Leaving -= stay.Cancel;
            lastBusy = App.Clock.Time;
            if (!notice.Rule.IsFleeting)
                lastEnd = lastBusy;
        }
    }

    private static async Task MakeWay(Task showing, NoticeRule rule, CancellationTokenSource stay)
    {
        await App.Loop.Until(() => showing.IsCompleted || (!rule.IsUrgent && Screens.Any()));
        if (!showing.IsCompleted)
            stay.Cancel();
    }

    /// <summary>A click while the notice loads would open something else over or under it.</summary>
    private static async Task IgnoreClicks(Task showing)
    {
        App.Events.IgnorePresses(LongestLoad);
        await App.Loop.Until(() => showing.IsCompleted || Screens.Any(static screen => screen.Get<UILoadable>()?.IsLoaded() != false));
        App.Events.IgnorePresses(showing.IsCompleted ? 0 : Surprise);
    }

    private void Finish(Notice notice)
    {
        waiting.Remove(notice);
        notice.Finish();
    }
}

using System.Numerics;
using Vyx2.Rooms;
using Vyx2.UI;
using Zephra.Account;
using Zephra.Net;
using Zephra.UI;

namespace Vyx2.Hud;

/// <inheritdoc cref="INotices"/>
public sealed class Notices : INotices
{
    /// <summary>Seconds for which the player has to be idle before a notice appears.</summary>
    private const double Calm = 2;

    /// <summary>Seconds for which the mouse has to rest before a notice appears. Whoever moves it is about to click something.</summary>
    private const double Rest = 1;

    /// <summary>Seconds after the opening of a notice in which clicks are ignored, since they were meant for what it covers.</summary>
    private const double Surprise = 1;

    /// <summary>Seconds after the opening of a notice in which a click beside it does not close it, since the player cannot have read it yet.</summary>
    private const double Reading = 3;

    /// <summary>The longest time in seconds for which clicks are ignored while a notice opens.</summary>
    private const double LongestLoad = 3;

    /// <summary>The waiting notices, in the order in which they will appear.</summary>
    private readonly List<Notice> waiting = [];

    private double lastBusy;
    private double lastMove;
    private double lastEnd = double.NegativeInfinity;
    private bool isRunning;

    /// <summary>Whether the player is in a room, does nothing and has no screen open.</summary>
    public static bool IsCalm =>
        PersistentUIManager.Instance.IsShown(PersistentUIType.MainUITopLeft) && CurrentMultiplayerChatRoom.Value is { IsActive: true } room
        && !ChatRoomManager.Instance.IsJoining && !Managers.SceneManager.IsChanging && !Managers.ViewManager.IsOpening
        && room.GetMyAvatarController() is not { IsWalking: true } && !App.Input.IsAnyButtonDown && App.Input.Touches.Count == 0 && !Writing.IsGoingOn
        && MainUiTop.Instance is not { IsLevelingUp: true } && !Screens.Any();

    /// <summary>All open screens. Parts of the main screen and things beside which the player can go on playing are left out.</summary>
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

    private static bool IsLoading => HttpRequest.IsAnyUnderWay || Managers.AssetManager.IsLoading;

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

        // Something still loads that the player may have clicked, so this counts as busy.
        Watch(IsLoading);
        return waiting.Find(MayCome);
    }

    private void Watch(bool isLoading)
    {
        if (isLoading || !IsCalm)
            lastBusy = App.Clock.Time;
        if (App.Input.MouseDelta != Vector2.Zero)
            lastMove = App.Clock.Time;
    }

    private bool MayCome(Notice notice) => notice.Rule.IsUrgent
        ? !Writing.IsGoingOn && !Managers.SceneManager.IsChanging
        : App.Clock.Time - lastBusy >= Calm && App.Clock.Time - lastMove >= Rest
            && (!notice.Rule.IsPatient || (App.Input.IdleTime >= UnaskedPopups.Leisure && App.Clock.Time - lastEnd >= UnaskedPopups.Pause));

    private async Task Give(Notice notice)
    {
        try
        {
            var isWanted = notice.IsWanted();
            await App.Loop.Until(() =>
            {
                // Loading does not count as busy here, because it is the notice itself that loads.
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

    /// <summary>Shows a notice. Gives false if a change of scene has closed it before the player was done with it; it then appears again.</summary>
    private async Task<bool> ShowUntilSeen(Notice notice)
    {
        using var stay = CancellationTokenSource.CreateLinkedTokenSource(notice.Session);
        Managers.SceneManager.Leaving += stay.Cancel;
        try
        {
            var covered = Screens.ToList();
            var showing = notice.Show(stay.Token);
            if (notice.Rule.IsFleeting)
                await MakeWay(showing, notice.Rule, stay);
            else
                IgnoreClicks(showing, covered).Detach("A notice may take a click that was not meant for it");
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
            {
                lastEnd = lastBusy;
                // Beside what opens afterwards each click counts. The next notice, which may open at once, ignores clicks by itself.
                App.Events.IgnorePresses(0);
            }
        }
    }

    private static async Task MakeWay(Task showing, NoticeRule rule, CancellationTokenSource stay)
    {
        await App.Loop.Until(() => showing.IsCompleted || (!rule.IsUrgent && Screens.Any()));
        if (!showing.IsCompleted)
            stay.Cancel();
    }

    /// <summary>Ignores clicks while the notice opens, because they would open something else above or below it.</summary>
    private static async Task IgnoreClicks(Task showing, List<SceneObject> covered)
    {
        App.Events.IgnorePresses(LongestLoad);
        var latest = App.Clock.Time + LongestLoad;
        await App.Loop.Until(() => showing.IsCompleted || Screens.Except(covered).Any(static screen => screen.Get<UILoadable>()?.IsLoaded() != false));

        // Cards come later than the screen on which they lie.
        await App.Loop.Until(() => showing.IsCompleted || App.Clock.Time >= latest || !IsLoading);
        if (!showing.IsCompleted)
            App.Events.IgnorePresses(Surprise, besidePanels: Reading);
    }

    private void Finish(Notice notice)
    {
        waiting.Remove(notice);
        notice.Finish();
    }
}

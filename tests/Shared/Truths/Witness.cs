using Engine.Text;
using Engine.UI;
using Vyx2.Rooms;
using Zephra.Core;
using Zephra.Net;
using Zephra.UI;

namespace Engine.Testing;

/// <summary>
/// Looks at the screen whenever the player and the program have come to rest, and writes an error for all that is not true then.
/// </summary>
/// <param name="isPatient">Whether the screen is looked at by others, at the end. Looking takes time.</param>
internal sealed class Witness(bool isPatient)
{
    public const string Mark = "Not true: ";
    private const string Useful = "It does something: ";
    private const string Useless = "It does nothing: ";
    private const int ClicksRemembered = 4;

    /// <summary>So often a control is clicked in vain before it counts as useless.</summary>
    private const int TriesOfControl = 3;

    /// <summary>Seconds after which a thing no longer moves that has been clicked, and again that a lie may last.</summary>
    private const double Rest = 1;

    private readonly Queue<string> clicks = [];
    private readonly HashSet<string> told = [];
    private readonly Drafts drafts = new();
    private readonly Interruptions interruptions = new();
    private readonly Refusals refusals = new();
    private Press? press;
    private double lastMove;
    private HashSet<string>? suspicions;

    /// <summary>Whether something may still come by itself.</summary>
    public static bool IsLoading =>
        HttpRequest.IsAnyUnderWay || (Managers.Initialized && (Managers.SceneManager.IsChanging || Managers.ViewManager.IsOpening || Managers.AssetManager.IsLoading || WayBack.IsUnderWay));

    /// <summary>Whether a line of the log comes from here.</summary>
    public static bool HasWritten(string line) => line.Contains(Mark, StringComparison.Ordinal);

    /// <summary>The controls that were clicked, by their paths, and never did anything. What is chosen already rightly does nothing, but not each time.</summary>
    public static IEnumerable<string> FindUselessControls(IEnumerable<string> log)
    {
        var clicks = log.ToList();
        return PathsAfter(Useless).CountBy(path => path).Where(one => one.Value >= TriesOfControl).Select(one => one.Key).Except(PathsAfter(Useful));

        IEnumerable<string> PathsAfter(string words) =>
            from line in clicks
            let at = line.IndexOf(words, StringComparison.Ordinal)
            where at >= 0
            select line[(at + words.Length)..];
    }

    public void Look()
    {
        if (App.Input.WasButtonPressed(0))
            Remember(App.Events.RayCastAll(App.Input.MousePosition) is [var top, ..] ? top.Object : null);
        if (drafts.FindLost() is { } lost)
            Tell($"unsaved work of the kind {lost} has gone before its player saw it again");
        if (interruptions.FindFault() is { } fault)
            Tell(fault);
        if (refusals.FindFault() is { } refusal)
            Tell(refusal);
        if (isPatient)
            return;

        if (press?.HasDoneSomething() is { } hasDone)
            Log.Info((hasDone ? Useful : Useless) + press.Path);
        if (IsBusy())
        {
            lastMove = App.Clock.Time;
            suspicions = null;
        }
        else if (App.Clock.Time - lastMove >= Rest)
        {
            Examine();
            lastMove = App.Clock.Time;
        }
    }

    private static bool IsBusy() =>
        !Managers.Initialized || Managers.UIManager.RootCanvas is null || IsLoading
        || App.Input.IdleTime < App.Clock.RealDeltaTime * 2 || App.Input.IsAnyButtonDown || App.Input.Touches.Count > 0;

    /// <summary>What is found twice in a row was no movement.</summary>
    private void Examine()
    {
        if (suspicions is { Count: 0 })
            return;

        var lies = ScreenTruths.FindLies().Where(lie => !told.Contains(lie)).ToHashSet();
        foreach (var lie in lies.Where(lie => suspicions?.Contains(lie) == true))
            Tell(lie);

        suspicions = lies;
    }

    private void Tell(string lie)
    {
        if (told.Add(lie))
            Log.Error($"{Mark}{lie}, after clicks on {string.Join(", ", clicks)}");
    }

    private void Remember(SceneObject? clicked)
    {
        clicks.Enqueue(clicked is null ? "nothing" : Eye.PathOf(clicked.Transform));
        if (clicks.Count > ClicksRemembered)
            clicks.Dequeue();
        refusals.Clicked = clicked?.GetInParents<Control>()?.SceneObject.GetInChildren<TextGraphic>()?.Text;
        press = isPatient ? null : clicked?.GetInParents<Control>() is { IsInteractable: true } control and not InputField ? new Press(control) : null;
    }
}

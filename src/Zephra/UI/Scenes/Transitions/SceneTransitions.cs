/*
 * Initialize makes one copy per template and prepares the copies in a queue; it has to succeed
 * before Show can find them. Show picks a transition for the pair of scenes, places it on the
 * critical layer and reports through OnShown. Hide uncovers the screen and puts the transition
 * away. Both share the field current, which is null while nothing covers the screen.
 */
using System.IO.Enumeration;

namespace Zephra.UI;

/// <summary>Chooses, shows and hides the transitions that the settings define.</summary>
public sealed class SceneTransitions
{
    private readonly List<(string From, string To, SceneTransition Transition)> relations = [];
    private SceneTransition? defaultTransition;
    private SceneTransition? current;
    private Action? onShown;

    /// <summary>Creates the transitions once for the whole run. Settings that name the same template share one transition.</summary>
    public void Initialize(Action onSuccess, Action onFailed)
    {
        if (GameConfig.Instance?.Scenes is not { } config)
        {
            onFailed();
            return;
        }

        // Maps each template to its transition, or to null if the copy has no such component.
        var made = new Dictionary<SceneObject, SceneTransition?>();
        defaultTransition = config.DefaultTransition.IsAlive() ? Make(config.DefaultTransition, made) : null;
        foreach (var entry in config.Transitions.Where(entry => entry.IsValid()))
        {
            if (Make(entry.Template!, made) is { } transition)
                relations.Add((entry.From, entry.To, transition));
        }

        // One template without a transition fails the whole preparation before any step has run.
        if (made.ContainsValue(null))
        {
            onFailed();
            return;
        }

        var queue = new ProcessQueue();
        foreach (var transition in made.Values)
            queue.Enqueue(new ProcessInitializeTransition(transition!));
        queue.Run(_ => onSuccess(), _ => onFailed());
    }

    /// <summary>Covers the screen, then calls back. If calls overlap, only the last one is called back.</summary>
    public void Show(SceneContextBase? from, SceneContextData next, Action onShown)
    {
        // Cleared before Clean, so that an animation which ends there cannot call the earlier
        // receiver.
        this.onShown = null;
        // Remembered here because Clean may finish a running hide, whose callback sets current to
        // null.
        var replaced = current;
        replaced?.Clean();
        // Without a match FindLast gives an empty tuple, whose Transition is null, and the default
        // is used. If "*" to "MG_*" is followed by "Home" to "MG_*", a change from Home to MG_A
        // takes the second entry.
        current = Find(from?.SceneName ?? GameConfig.Instance?.BootstrapSceneName, next.SceneName) ?? defaultTransition;
        if (replaced is not null && replaced != current)
            PutAway(replaced);

        // Set before the transition starts, because it may call back at once, as
        // SceneTransitionNone does.
        this.onShown = onShown;
        if (current is null)
        {
            OnShown();
            return;
        }

        current.Transform.SetParent(Managers.UIManager.GetLayer(nameof(UIConfig.FixedLayers.Critical)), keepWorldPlacement: false);
        current.SceneObject.SetActive(true);
        current.Show(from, next, OnShown);
    }

    public void Hide()
    {
        if (current is not { } leaving)
            return;

        leaving.Hide(() =>
        {
            PutAway(leaving);
            // A later Show may have chosen another transition by now, which must stay current.
            if (current == leaving)
                current = null;
        });
    }

    /// <summary>Finds the transition between two scenes; of several matching entries the last one counts.</summary>
    private SceneTransition? Find(string? from, string to) => relations
        .FindLast(relation => FileSystemName.MatchesSimpleExpression(relation.From, from) && FileSystemName.MatchesSimpleExpression(relation.To, to)).Transition;

    private static SceneTransition? Make(SceneObject template, Dictionary<SceneObject, SceneTransition?> made)
    {
        if (made.TryGetValue(template, out var known))
            return known;

        var copy = template.Instantiate();
        App.Scenes.Keep(copy);
        // A null is stored too, so a template without a transition is copied only once and
        // Initialize can detect it.
        return made[template] = copy.Get<SceneTransition>();
    }

    private static void PutAway(SceneTransition transition)
    {
        transition.Transform.SetParent(null, keepWorldPlacement: false);
        transition.SceneObject.SetActive(false);
    }

    private void OnShown()
    {
        // Taken out before the call, so it runs at most once, and a receiver that calls Show again
        // does not lose the new callback.
        var receiver = onShown;
        onShown = null;
        receiver?.Invoke();
    }
}

namespace Engine.Animation;

/// <summary>Plays one layer of one animator: keeps the present state and how far its clip has played.</summary>
internal sealed class LayerPlayer
{
    private readonly Animator animator;
    private readonly AnimatorLayer layer;
    private readonly int index;
    private readonly Dictionary<AnimatorState, StateBehaviour[]> behaviours = [];
    private AnimatorState state;
    private double time;
    private double calledUntil;
    private bool hasEntered;

    public LayerPlayer(Animator animator, AnimatorLayer layer, int index)
    {
        this.animator = animator;
        this.layer = layer;
        this.index = index;
        state = layer.States[0];
        Begin(state, 0f);
    }

    public AnimatorStateInfo Info => new(state.Hash, state.Length, (float)NormalisedTime, state.Motion?.IsLooping == true);

    /// <summary>How often the clip has played so far. A state without a clip counts as finished at once.</summary>
    private double NormalisedTime => state.Motion is { Duration: > 0f } clip ? time / clip.Duration : 1;

    public bool TryPlay(int hash, float normalisedTime)
    {
        var found = layer.States.Find(candidate => candidate.Hash == hash);
        if (found is null)
            return false;

        Leave();
        Begin(found, normalisedTime);
        return true;
    }

    public void Advance(float seconds)
    {
        var playing = state;
        if (!hasEntered)
        {
            hasEntered = true;
            foreach (var behaviour in BehavioursOf(state))
                behaviour.OnEnter(animator, Info, index);
            if (HasMovedOn(playing))
                return;
        }

        time += seconds * state.Speed;
        Call(playing);
        if (HasMovedOn(playing))
            return;

        // The last pose must be applied even if the state is left now: a next state without a clip keeps that pose.
        Show();
        if (!HasMovedOn(playing) && FindTransition() is { } next)
        {
            Leave();
            Begin(next.Target, 0f);
        }
    }

    private void Begin(AnimatorState next, float normalisedTime)
    {
        state = next;
        time = normalisedTime * (next.Motion?.Duration ?? 0f);
        calledUntil = Math.BitDecrement(time);
        hasEntered = false;
        Show();
    }

    private void Leave()
    {
        if (!hasEntered)
            return;

        hasEntered = false;
        foreach (var behaviour in BehavioursOf(state))
            behaviour.OnExit(animator, Info, index);
    }

    /// <summary>Whether code called by the animation has meanwhile started another state, or hidden or destroyed the object.</summary>
    private bool HasMovedOn(AnimatorState playing) => state != playing || !hasEntered || !animator.IsAlive() || !animator.IsInitialised;

    private AnimatorTransition? FindTransition()
    {
        var isAtEnd = NormalisedTime >= 1;
        return Find(layer.FromAnyState) ?? Find(state.Transitions);

        AnimatorTransition? Find(List<AnimatorTransition> transitions)
        {
            for (var i = 0; i < transitions.Count; i++)
            {
                if (animator.TryUse(transitions[i], transitions[i].Target == state, isAtEnd))
                    return transitions[i];
            }

            return null;
        }
    }

    private void Show()
    {
        if (state.Motion is not { } clip)
            return;

        var shown = clip.IsLooping && clip.Duration > 0f ? time % clip.Duration : Math.Min(time, clip.Duration);
        foreach (var target in animator.TargetsOf(clip))
            target.Show((float)shown);
    }

    /// <summary>Makes the calls of all events that fell due since the last update, also of loops that were skipped.</summary>
    private void Call(AnimatorState playing)
    {
        var from = calledUntil;
        calledUntil = time;
        if (playing.Motion is not { Events.Count: > 0 } clip)
            return;

        var loops = clip.IsLooping && clip.Duration > 0f;
        var lastLoop = loops ? Math.Floor(time / clip.Duration) : 0;
        for (var loop = loops ? Math.Max(0, Math.Floor(from / clip.Duration)) : 0; loop <= lastLoop; loop++)
        {
            foreach (var call in clip.Events)
            {
                var at = call.Time + loop * clip.Duration;
                if (at <= from || at > time)
                    continue;

                EventCalls.Make(animator, call);
                if (HasMovedOn(playing))
                    return;
            }
        }
    }

    private StateBehaviour[] BehavioursOf(AnimatorState owner)
    {
        if (!behaviours.TryGetValue(owner, out var own))
        {
            own = [.. owner.Behaviours.Select(name =>
                (StateBehaviour)Activator.CreateInstance(TypeCatalogue.Get(name, typeof(StateBehaviour)), nonPublic: true)!)];
            behaviours[owner] = own;
        }

        return own;
    }
}

/*
 * Stones form a chain in which an occupied stone holds the next ones visible. Entering the trigger
 * records the avatar's id and calls OnPreviousActive on the next stones; when the last avatar
 * leaves the trigger or the room, Leave calls OnPreviousLeft on them. These paths lead to FadeIn,
 * FadeOut or HideAtOnce, which share the two tween fields and stop a tween that would work against
 * them. Subclasses override Solve, Appear and Disappear to change those steps.
 */
using Engine.Drawing;
using Engine.Physics;
using Engine.Tweens;
using Vyx2.Rooms;

namespace Vyx2.Quests;

/// <summary>A stepping stone. When somebody steps on it, the next stones appear; stepping on the last one solves the puzzle.</summary>
public class AppearingChainPuzzleElement : Component, ITriggerHandler, IPuzzleSolver
{
    private readonly HashSet<int> occupiers = [];
    private bool isPreviousElementActive;
    private float originalAlpha;
    private Tween? fadeIn;
    private Tween? fadeOut;

    public event Action? Solved;

    public event Action? Progressed;

    public bool IsSolved { get; private set; }

    /// <summary>Seconds from the moment when nobody uses the stone any more until it is gone.</summary>
    [Authored]
    private float TotalVisibleTime { get; set; }

    [Authored]
    private float FadeInDuration { get; set; }

    [Authored]
    private float FadeOutDuration { get; set; }

    [Authored]
    private Curve FadeInAlphaCurve { get; set; } = Curve.Linear(0f, 0f, 1f, 1f);

    /// <summary>Alpha of the stone while it fades out. Used to find out how much of the fading remains.</summary>
    [Authored]
    private Curve FadeOutAlphaCurve { get; set; } = Curve.Linear(0f, 1f, 1f, 0f);

    /// <summary>Whether other players also switch the linked objects.</summary>
    [Authored]
    private bool Multiplayer { get; set; }

    /// <summary>Whether the stone never disappears. Set for the first stone.</summary>
    [Authored]
    private bool AlwaysVisible { get; set; }

    /// <summary>Whether the next stones disappear at once when nobody stands on this one any more.</summary>
    [Authored]
    private bool HideByLeave { get; set; }

    [Authored]
    private bool SolvesThePuzzle { get; set; }

    [Authored]
    private List<AppearingChainPuzzleElement> NextElements { get; set; } = [];

    [Authored]
    private SpriteRenderer? Graphics { get; set; }

    [Authored]
    private List<ObjectsFollowVisibility> ObjectsFollowThisVisibility { get; set; } = [];

    /// <summary>
    /// True when neither an avatar nor the previous stone holds this one. It is already true while
    /// the stone fades out, so callers test it before they record the new visitor or set the flag;
    /// afterwards it would be false and FadeIn would be skipped.
    /// </summary>
    private bool IsForgotten => !isPreviousElementActive && occupiers.Count == 0;

    void ITriggerHandler.OnTriggerEntered(Collider visitor)
    {
        if (RoomAvatar.Of(visitor) is not { Id: var id })
            return;

        // Without a current room the own id is null and matches no visitor.
        var isOwn = id == CurrentMultiplayerChatRoom.Value?.GetMyAvatarId();
        if (isOwn && !IsSolved)
            Solve();
        if (IsForgotten)
            FadeIn();
        occupiers.Add(id);
        NextElements.ForEach(next => next.OnPreviousActive());
        if (Multiplayer || isOwn)
            SwitchObjects(on: true);
    }

    void ITriggerHandler.OnTriggerLeft(Collider visitor)
    {
        if (RoomAvatar.Of(visitor) is { Id: var id })
            Leave(id);
    }

    protected override void OnCreated()
    {
        this.Listen<ChatRoomUserLeftEvent>(OnUserLeft);
        // Has to be read before HideAtOnce sets the alpha to 0, because FadeIn uses it as its
        // goal.
        originalAlpha = Graphics?.Color.A ?? 0f;
        if (!AlwaysVisible)
            HideAtOnce();
    }

    /// <summary>Called when the player steps on the stone, unless it is already solved.</summary>
    protected virtual void Solve()
    {
        if (!SolvesThePuzzle)
            return;

        // Set before the receivers are told, so that they already see the stone as solved.
        IsSolved = true;
        Receivers.Tell(Solved, receiver => receiver());
    }

    protected void Progress()
    {
        IsSolved = true;
        Receivers.Tell(Progressed, receiver => receiver());
    }

    protected virtual void Appear() => SceneObject.SetActive(true);

    /// <summary>Called when the stone should disappear. Returns whether it fades out slowly.</summary>
    protected virtual bool Disappear() => true;

    /// <summary>
    /// Swaps time and value of the keys to read the curve backwards: from an alpha to the time at
    /// which the curve reaches it.
    /// </summary>
    private static float Fraction(Curve curve, float alpha) => new Curve(curve.Keys.Select(key => new CurveKey(key.Value, key.Time))).Evaluate(alpha);

    private void OnUserLeft(ChatRoomUserLeftEvent e) => Leave(e.AvatarId);

    private void Leave(int avatarId)
    {
        // OnUserLeft also reports avatars that never stood here; Remove returns false for them.
        if (!occupiers.Remove(avatarId) || occupiers.Count > 0)
            return;

        SwitchObjects(on: false);
        if (!isPreviousElementActive)
            FadeOut();
        NextElements.ForEach(next => next.OnPreviousLeft(HideByLeave));
    }

    private void OnPreviousActive()
    {
        if (IsForgotten)
            FadeIn();
        isPreviousElementActive = true;
    }

    private void OnPreviousLeft(bool atOnce)
    {
        if (!isPreviousElementActive)
            return;

        isPreviousElementActive = false;
        // An occupied stone stays for now. As the flag is already cleared, Leave fades it out when
        // its last avatar goes.
        if (occupiers.Count > 0 || AlwaysVisible)
            return;

        if (atOnce)
            HideAtOnce();
        else
            FadeOut();
    }

    private void HideAtOnce()
    {
        Stop(ref fadeIn);
        Stop(ref fadeOut);
        Graphics?.Color = Graphics.Color.WithAlpha(0f);
        SceneObject.SetActive(false);
    }

    private void FadeIn()
    {
        if (AlwaysVisible || fadeIn is { IsActive: true })
            return;

        // A fade-out left running would deactivate the stone again when it completes.
        Stop(ref fadeOut);
        Appear();
        // A half-faded stone needs only the rest of the time. With the default linear curve, alpha
        // 0.25 gives 0.25, so 0.75 of FadeInDuration remains.
        if (Graphics is { Color: var color })
            fadeIn = FadeTo(originalAlpha, FadeInDuration * (1f - Fraction(FadeInAlphaCurve, color.A)));
    }

    private void FadeOut()
    {
        if (AlwaysVisible || fadeOut is { IsActive: true })
            return;

        Stop(ref fadeIn);
        // Without a slow fade or a sprite, the stone goes at once and TotalVisibleTime is not
        // waited for.
        if (!Disappear() || Graphics is not { Color: var color })
        {
            SceneObject.SetActive(false);
            return;
        }

        // The delay leaves room for a full fade: with TotalVisibleTime 5 and FadeOutDuration 2, it
        // waits 3 seconds and fades for up to 2.
        fadeOut = FadeTo(0f, FadeOutDuration * (1f - Fraction(FadeOutAlphaCurve, color.A)))
            .SetDelay(TotalVisibleTime - FadeOutDuration)
            .OnComplete(() => SceneObject.SetActive(false));
    }

    private ValueTween<Color> FadeTo(float alpha, float seconds) => Graphics!.TweenColor(Graphics!.Color.WithAlpha(alpha), seconds).SetEase(FadeInAlphaCurve);

    private static void Stop(ref Tween? fading)
    {
        fading?.Kill();
        fading = null;
    }

    private void SwitchObjects(bool on)
    {
        foreach (var linked in ObjectsFollowThisVisibility)
        {
            // Without a quest the object follows the stone, inverted if Visibility is false. With
            // one, it stays untouched until the quest is completed and then gets Visibility,
            // whether the stone is entered or left.
            if (linked.QuestId.Length == 0)
                linked.Object?.SetActive(linked.Visibility == on);
            else if (QuestsDatabase.GetQuestOrNullIfNotFound(linked.QuestId) is { Completed: true })
                linked.Object?.SetActive(linked.Visibility);
        }
    }
}

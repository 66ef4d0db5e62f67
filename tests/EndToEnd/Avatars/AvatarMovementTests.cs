/*
 * Gives avatars orders for animations, moods, emotes, states and carried items, then checks what
 * the tracks of their animator play. Some tests spawn an avatar and give orders at once, before
 * its mood has loaded; others begin with Standing, which waits for the figure to settle and sets
 * the idle state. Frames run inside Until, RunFrames and Settled, so an assertion placed directly
 * after an order sees the figure before another frame has passed.
 */
using Engine;
using Engine.Skeletons;
using Vyx2.Avatars;
using Vyx2.Rooms;
using Zephra.Core;

namespace EndToEnd.Avatars;

public sealed class AvatarMovementTests : Dressing
{
    private const string IceCream = "icecream";

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_avatar_that_talks_before_its_mood_has_come_stands_talks_and_falls_silent(bool byName)
    {
        LoadsByName(byName);
        var avatar = Spawn(Outfit()).Get<AvatarController>()!;
        avatar.PlayAnimation("idle", loop: true);
        avatar.Talk(10_000);

        Until(() => (Playing(avatar), Playing(avatar, TrackType.Mouth), Playing(avatar, TrackType.Eyes)) == ("idle", "talk", "eyes"));
        avatar.Talk(1);
        var began = App.Clock.Time;
        Until(() => Playing(avatar, TrackType.Mouth) == "mouth");

        // The later, much smaller Talk must decide when the mouth closes; the upper bound leaves
        // room for the frames that pass before Until notices.
        Assert.InRange(App.Clock.Time - began, 0.95, 1.2);
    }

    [Fact]
    public void A_walk_that_begins_before_the_mood_has_come_keeps_its_pace()
    {
        var avatar = Spawn(Outfit()).Get<AvatarController>()!;
        avatar.PlayAnimation("walk", loop: true);
        avatar.SetAnimationSpeed("walk", 1.7f);
        // Null proves that both orders came too early: nothing plays yet, so the speed of 1.7 has
        // to be kept until the walk starts.
        Assert.Null(Playing(avatar));

        Until(() => Playing(avatar) == "walk");

        Assert.Equal(1.7f, Entry(avatar)!.TimeScale);
    }

    [Fact]
    public void An_emote_that_is_started_again_halfway_plays_to_its_end()
    {
        var avatar = Standing();
        avatar.TriggerEmote("wave");
        Until(() => Entry(avatar) is { Animation.Name: "wave", TrackTime: > 0.3f });

        avatar.TriggerEmote("wave");
        // The time was above 0.3 before the second trigger, so a value below 0.2 shows that the
        // emote has started over.
        Until(() => Entry(avatar) is { Animation.Name: "wave", TrackTime: < 0.2f });
        // The entry is held on to because another one is current once the avatar is idle, and its
        // final time is still needed.
        var again = Entry(avatar)!;
        Until(() => avatar.IsIdle);

        Assert.True(again.TrackTime >= again.Animation.Duration);
    }

    [Fact]
    public void Of_states_handed_over_at_once_the_last_follows_and_a_walk_ends_in_standing()
    {
        var avatar = Standing();
        var told = new List<string>();
        EventBus.Instance.BindToEvent<AvatarChangedEmoteEvent>(e => told.Add(e.Ended ? "no emote" : e.EmoteName));

        avatar.TriggerEmote("wave");
        // No frame runs between the emote and this state, so the emote is dropped before it is
        // announced: "wave" must not appear in the list.
        avatar.StateMachine.SetNewState(new StateWalking(_ => told.Add("started"), () => told.Add("finished")), _ => told.Add("left"));
        Until(() => Playing(avatar) == "walk");
        Assert.Equal(AvatarMovementConfig.Instance.WalkAnimationSpeedScalar, Entry(avatar)!.TimeScale);
        avatar.StateMachine.EndCurrentState();
        Until(() => Playing(avatar) == "idle");

        Assert.Equal(["no emote", "started", "finished", "left", "no emote"], told);
    }

    [Theory]
    [InlineData("wave", true)]
    [InlineData("nowhere", false)]
    public void An_avatar_walks_on_after_its_way_out_whether_that_can_be_loaded_or_not(string wayOut, bool isPlayed)
    {
        var avatar = Standing();
        var ended = new List<string>();
        avatar.OnAnimationEnd += ended.Add;
        avatar.StateMachine.SetNewState(new StateEmoteWithTransitionOut("sit", wayOut, looped: true, useRandomStart: false, useRandomTimeScale: false));
        Until(() => Playing(avatar) == "sit");

        avatar.StateMachine.SetNewState(new StateWalking(null, null));
        Until(() => Playing(avatar) == "walk" && avatar.AnimationController.IsReady());

        // "wave" can be played, so its end is reported before the walk goes on; "nowhere" never
        // plays and so has no end to report.
        Assert.Equal(isPlayed, ended.Contains(wayOut));
    }

    [Fact]
    public void A_mood_that_does_not_exist_costs_nothing()
    {
        var avatar = Spawn(Outfit()).Get<AvatarController>()!;
        avatar.SetMood("nowhere");

        Until(() => Playing(avatar) == "idle" && avatar.AnimationController.IsReady());
    }

    [Fact]
    public void An_avatar_that_got_no_mood_at_all_asks_again_when_it_is_to_walk()
    {
        var avatar = Spawn(Outfit()).Get<AvatarController>()!;
        // The right side is read first: mood receives the real default while the controller is
        // left with a name that cannot be loaded.
        var animations = avatar.AnimationController;
        (var mood, animations.DefaultMood) = (animations.DefaultMood, "nowhere");
        Until(() => animations.IsReady());

        animations.DefaultMood = mood;
        // The controller already counts as ready without a mood, so this request itself has to set
        // off a new load with the restored default.
        avatar.PlayAnimation("walk", loop: true);

        Until(() => Playing(avatar) == "walk");
    }

    [Fact]
    public void A_change_of_mood_and_back_ends_on_the_first()
    {
        var avatar = Standing();

        // An add-on without a walk would leave the avatar unable to.
        avatar.SetMood("wave");
        avatar.SetMood("default");
        // Waits until the controller is ready again, so the walk can be checked below without
        // running another frame.
        Settled(avatar.Get<SkeletalAvatarRenderer>()!);
        avatar.PlayAnimation("walk", loop: true);

        Assert.Equal("walk", Playing(avatar));
    }

    [Fact]
    public void What_is_put_away_before_it_has_come_never_shows_and_what_is_held_stays_in_the_hand()
    {
        var avatar = Standing(baked: true);
        var renderer = avatar.Get<SkeletalAvatarRenderer>()!;
        avatar.SetCarriable(IceCream, CarriableAnimationType.Carry);
        // Put away in the same frame in which it was asked for, so the item may arrive only after
        // the hand should be empty.
        avatar.UnsetCarriable();
        Assert.False(Holds(Settled(renderer)));

        avatar.SetCarriable(IceCream, CarriableAnimationType.Carry);
        avatar.StateMachine.SetNewState(new StateWalking(null, null));
        Assert.Equal((true, "walk", "carry"), (Holds(Settled(renderer)), Playing(avatar), Playing(avatar, TrackType.Carriable)));

        avatar.SetCarriable(IceCream, CarriableAnimationType.Interact, timeRemaining: 0.25f);
        var interaction = Entry(avatar, TrackType.Carriable)!;
        // An interaction with 0.25 remaining starts near its end: an animation of length 2 would
        // begin at 1.75.
        Assert.Equal(0.25f, interaction.Animation.Duration - interaction.TrackTime, 0.001f);

        avatar.UnsetCarriable();
        Assert.False(Holds(Settled(renderer)));

        // The slot may exist while empty, so only an attachment in it counts as holding something.
        static bool Holds(SkeletalAvatarRenderer figure) => figure.GetSkeleton().Slots.Any(slot => slot.Anchor.Name == "held" && slot.Attachment is not null);
    }

    [Fact]
    public void Without_its_list_the_old_loader_fails_instead_of_waiting()
    {
        var loader = new DeprecatedAnimationLoader("nowhere");

        Assert.Throws<AnimationLoadingException>(() => Finish(loader.LoadMood("default", CancellationToken.None)));
        Assert.False(loader.IsLoadingAnimation());
    }

    /// <summary>
    /// Show has already waited for skin and animations; the two frames let the idle state take hold
    /// before the test goes on.
    /// </summary>
    private static AvatarController Standing(bool baked = false)
    {
        var avatar = Show(Outfit(), baked).Get<AvatarController>()!;
        avatar.SetIdleState();
        RunFrames(2);
        return avatar;
    }

    private static TrackEntry? Entry(Component avatar, TrackType track = TrackType.Default) => avatar.Get<SkeletonAnimator>()!.Tracks.GetCurrent((int)track);
}

/*
 * Checks the playing of clips on numbered tracks: events, looping, priority, failures and memory.
 * Most clips turn one bone evenly within one second, so the expected angle is the share of the
 * second times the full turn. Pass moves time on step by step, and Play starts a clip whose
 * completed, interrupted and ended events land in heard.
 */
using Engine.Skeletons;

namespace Engine.Tests;

public sealed class TrackTests
{
    private readonly AnimationTracks tracks = new(new Skeleton(Puppet.Body));
    private readonly List<string> heard = [];

    private Bone Arm => tracks.Skeleton.FindBone("arm")!;

    [Fact]
    public void An_animation_that_does_not_loop_completes_ends_and_leaves_its_last_pose_until_the_track_is_emptied()
    {
        Play(0, Puppet.Turn("arm", 40f), loop: false);
        // These 2.25 seconds run well past the end of the clip, yet each event may be heard only
        // once.
        Pass(0.75f, 0.75f, 0.75f);
        // Wipes the pose, so the 40 degrees below can only come from the track applying its last
        // pose again.
        tracks.Skeleton.SetToSetupPose();
        tracks.Apply();
        Assert.Equal(("completed ended", 40f, null), (string.Join(' ', heard), Arm.Rotation, tracks.GetCurrent(0)));

        tracks.SetEmptyAnimation(0);
        tracks.Apply();

        Assert.Equal((2, 0f), (heard.Count, Arm.Rotation));
    }

    [Fact]
    public void A_loop_completes_and_passes_its_events_each_round_and_ends_when_it_is_replaced()
    {
        tracks.EventReached += (_, reached) => heard.Add(reached.Name);
        Play(0, Puppet.Turn("arm", 40f) with { Events = [new(0f, "left"), new(0.5f, "right")] }, loop: true);
        Pass(0.25f, 0.25f, 0.25f, 0.5f);

        tracks.SetAnimation(0, Puppet.Turn("forearm", 10f), loop: true);
        tracks.Apply();

        // The time reaches 1.25, so the second round has begun: its event at 0 is heard before the
        // first round is reported complete.
        Assert.Equal(["left", "right", "left", "completed", "interrupted", "ended"], heard);
        // The new clip doesn't key the arm, which therefore returns to its setup angle.
        Assert.Equal(0f, Arm.Rotation);
    }

    [Fact]
    public void A_loop_keeps_its_pace_for_days()
    {
        var entry = tracks.SetAnimation(0, Puppet.Turn("arm", 40f), loop: true);
        // At 259200 seconds neighbouring floats are 1/64 apart, so adding 1/144 to a float would
        // change nothing and the loop would stand still. The 72 frames have to add up to half a
        // second, or 20 degrees.
        entry.TrackTime = 3 * 24 * 3600;

        for (var frame = 0; frame < 72; frame++)
            Pass(1 / 144f);

        Assert.Equal(20f, Arm.Rotation, 0.1f);
    }

    [Fact]
    public void A_higher_track_wins_and_what_nothing_keys_is_left_alone()
    {
        Arm.ScaleX = 1.2f;
        // Set first and at half speed: after 0.5 seconds it stands at a quarter of -80, which is
        // -20. The number of the track decides, not the order of the calls.
        tracks.SetAnimation(4, Puppet.Turn("arm", -80f), loop: true).TimeScale = 0.5f;
        tracks.SetAnimation(0, Puppet.Turn("arm", 40f), loop: true);
        Pass(0.5f);
        Assert.Equal(-20f, Arm.Rotation);

        tracks.SetEmptyAnimation(4);
        // Stops time, so the lower track still shows 20 degrees after the next step.
        tracks.TimeScale = 0f;
        Pass(0.25f);

        Assert.Equal((20f, 1.2f), (Arm.Rotation, Arm.ScaleX));
    }

    [Fact]
    public void Whoever_hears_of_an_end_may_play_the_next_animation_on_that_track()
    {
        // Replaces the animation from inside its own event. The new loop only reaches 0.5 and must
        // not inherit an event from the old one, so heard stays empty.
        tracks.SetAnimation(0, Puppet.Turn("arm", 40f), loop: false).Completed += _ => Play(0, Puppet.Turn("forearm", 10f), loop: true);

        Pass(1f, 0.5f);

        Assert.Equal(("turn forearm", 0), (tracks.GetCurrent(0)?.Animation.Name, heard.Count));
    }

    [Fact]
    public void An_animation_that_does_not_fit_is_reported_once_and_plays_what_does()
    {
        tracks.Failed += (animation, _) => heard.Add(animation);
        // The eye knows only open and closed, so this state fails, but the arm must go on turning.
        tracks.SetAnimation(0, Puppet.Turn("arm", 40f) with { Groups = [new("eye", [0f], ["winking"])] }, loop: true);

        Pass(0.25f, 0.25f);

        Assert.Equal(("turn arm", 20f), (heard.Single(), Arm.Rotation));
    }

    [Fact]
    public void Posing_allocates_nothing()
    {
        tracks.Skeleton.Wear(Puppet.Layer("shirt", "arm"), Color.Red);
        var clip = Puppet.Turn("forearm", 90f) with { Groups = [new("eye", [0f, 0.5f], ["open", "closed"])], Order = new(["trunk"], "arm", [0f], [true]) };
        tracks.SetAnimation(0, clip, loop: true);
        // A full round runs first, past the change of state at 0.5, so that one-time allocations
        // are over. The measured 1.2 seconds then cover another full round.
        Pass(0.6f, 0.6f);

        var before = GC.GetAllocatedBytesForCurrentThread();
        Pass(0.3f, 0.3f, 0.3f, 0.3f);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private void Play(int track, SkeletonClip clip, bool loop)
    {
        var entry = tracks.SetAnimation(track, clip, loop);
        entry.Completed += _ => heard.Add("completed");
        entry.Interrupted += _ => heard.Add("interrupted");
        entry.Ended += _ => heard.Add("ended");
    }

    /// <summary>
    /// Takes a span instead of an array, so that a call within the measured stretch doesn't
    /// allocate by itself.
    /// </summary>
    private void Pass(params ReadOnlySpan<float> steps)
    {
        foreach (var seconds in steps)
        {
            tracks.Update(seconds);
            // Read and dropped, so that working out the area is part of each step and of the
            // memory check.
            _ = tracks.Skeleton.Area;
        }
    }
}

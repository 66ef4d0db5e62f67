/*
 * Tests tweens and state transitions that are defined in JSON. The constructor reads two tween
 * collections into the manager and creates one probe element in the Front layer; the tests then
 * apply tweens by id, let scripted time pass and check the element's transform and alpha. Both
 * collections define "widen", and the numbers expected below hold because the first definition
 * stays in force. Some tests read further collections of their own before they start.
 */
using System.Numerics;
using Engine.UI;
using Zephra.UI;

namespace Zephra.Tests.UI;

public sealed class TweenFileTests : ScreenFixture
{
    private readonly Probe element;

    public TweenFileTests()
    {
        Managers.TweenManager.ReadTweenCollection(new TextAsset("""
            { "version": 1, "tweens": [
                { "id": "grow", "tween-type": "scale", "duration": 0.5, "easing-type": 1, "from-scale-x": 2, "to-scale-x": 1, "delta-scale-y": 0.5 },
                { "id": "shrink", "tween-type": "scale", "duration": 0.5, "to-scale-x": 0.9, "to-scale-y": 0.9 },
                { "id": "hover", "tween-type": "scale", "duration": 0.5, "to-scale-x": 1.05, "to-scale-y": 1.05, "max-reach": 8 },
                { "id": "fade", "tween-type": "group-alpha", "duration": 1, "delay": 1, "easing-type": 1, "from-alpha": 0, "to-alpha": 1 },
                { "id": "step", "tween-type": "translate", "duration": 0.5, "delay": 0.1, "easing-type": 1, "to-position-x": 100,
                  "triggered-tweens": [{ "id": "widen", "sync-ending": true, "delay": 0.2 }, { "id": "nobody" }] },
                { "id": "widen", "tween-type": "size", "duration": 0.2, "easing-type": 1, "to-size-x": 50 },
                { "id": "odd", "tween-type": "explode" }
            ] }
            """, "first"));
        Managers.TweenManager.ReadTweenCollection(new TextAsset("""
            { "tweens": [{ "id": "widen", "tween-type": "size", "duration": 9, "to-size-x": 9 }] }
            """, "second"));
        element = UIBaseElementsMap.Create<Probe>(Managers.UIManager.GetLayer("Front"));
    }

    [Fact]
    public void A_tween_shows_its_beginning_at_once_and_ends_exactly()
    {
        element.RectTransform.LocalScale = new Vector3(0.5f, 1f, 1f);
        // Scale values multiply what the element has, and deltas are added. X begins at 0.5 * 2 =
        // 1 and ends at 0.5 * 1 = 0.5, while y goes from 1 to 1 + 0.5.
        Managers.TweenManager.ApplyTween(element, "grow");
        Managers.TweenManager.ApplyTween(element, "fade");

        Assert.Equal(new Vector3(1f, 1f, 1f), element.RectTransform.LocalScale);
        // The fade waits a second, yet its first value has to show at once, or the element would
        // flash up fully visible. After 1.5 seconds it is halfway through.
        Assert.Equal(0f, element.Get<CanvasGroup>()!.Alpha);
        Script.RunSeconds(1.5);
        Assert.Equal(new Vector3(0.5f, 1.5f, 1f), element.RectTransform.LocalScale);
        Assert.Equal(0.5f, element.Get<CanvasGroup>()!.Alpha, 0.05f);
    }

    [Fact]
    public void What_is_mirrored_stays_so()
    {
        element.RectTransform.LocalScale = new Vector3(-1f, 1f, 1f);
        Managers.TweenManager.ApplyTween(element, "shrink");
        Script.RunSeconds(0.6);
        // The target of 0.9 is multiplied with the scale of -1, so the sign and with it the
        // mirroring survive.
        Assert.Equal(new Vector3(-0.9f, 0.9f, 1f), element.RectTransform.LocalScale);
    }

    /// <summary>
    /// Each edge moves by half the growth. At 200 wide that is 200 * 0.05 / 2 = 5, within the reach
    /// of 8. At 800 it would be 20, so the growth is cut to 2 * 8 / 800 = 0.02, for the height as
    /// well.
    /// </summary>
    [Theory]
    [InlineData(200, 1.05f)]
    [InlineData(800, 1.02f)]
    public void The_edges_of_a_wide_row_move_out_no_further_than_they_may(float width, float scale)
    {
        element.RectTransform.SizeDelta = new Vector2(width, 100f);
        Managers.TweenManager.ApplyTween(element, "hover");
        Script.RunSeconds(0.6);
        Assert.Equal(scale, element.RectTransform.LocalScale.X, 0.0001f);
        Assert.Equal(scale, element.RectTransform.LocalScale.Y, 0.0001f);
    }

    [Fact]
    public void Triggered_tweens_follow_at_their_time_and_the_end_is_told_once()
    {
        var ends = 0;
        Managers.TweenManager.ApplyTween(element, "step", _ => ends++);

        // The first tween ends at 0.1 + 0.5 = 0.6 seconds and the triggered one starts 0.2 later,
        // at 0.8. So at 0.75 the width is still 100, at 0.9 it is halfway to 50, and by 1.2 all is
        // done.
        Script.RunSeconds(0.75);
        Assert.Equal((100f, 100f), (element.RectTransform.AnchoredPosition.X, element.RectTransform.SizeDelta.X));
        Script.RunSeconds(0.15);
        Assert.Equal(75f, element.RectTransform.SizeDelta.X, 8f);
        Assert.Equal(0, ends);
        Script.RunSeconds(0.3);
        Assert.Equal((50f, 1), (element.RectTransform.SizeDelta.X, ends));

        // An unknown id yields no tween but still calls back, so a caller waiting for the end
        // isn't left hanging. It isn't reported either: the one error comes from the unknown type
        // "explode".
        Assert.Null(Managers.TweenManager.ApplyTween(element, "nobody", _ => ends++));
        Assert.Equal(2, ends);
        Assert.Equal(["Cannot find tween type explode to instantiate"], Reported.Errors);
    }

    [Fact]
    public void The_first_file_that_knows_an_element_decides_what_it_plays()
    {
        Managers.TweenManager.ReadStateTransitionCollection(new TextAsset("""
            { "tweenTransitions": {
                "defaults": [{ "type": "probe", "transitions": { "open": "fade", "press": "grow" } }],
                "overrides": [{ "type": "probe", "id": "calm", "transitions": { "press": "grow" } }] } }
            """, "first"));
        Managers.TweenManager.ReadStateTransitionCollection(new TextAsset("""
            { "tweenTransitions": { "defaults": [], "overrides": [{ "type": "probe", "id": "late", "transitions": { "open": "step" } }] } }
            """, "second"));

        element.InstanceId = "late";
        element.Show(withTransition: true);
        // The first file knows the type through its defaults, so its fade of 1 second plays, and
        // the override in the second file, with its 0.5 seconds, is not reached.
        Assert.Equal(1f, element.Tween!.Duration);

        element.InstanceId = "calm";
        element.Show(withTransition: true);
        // An override replaces the defaults as a whole. The one for "calm" names no "open", so
        // nothing plays and the element is simply shown at full alpha.
        Assert.Null(element.Tween);
        Assert.Equal(1f, element.Get<CanvasGroup>()!.Alpha);
    }

    [Fact]
    public void A_triggered_tween_goes_where_it_was_headed_when_the_first_one_began()
    {
        Managers.TweenManager.ReadTweenCollection(new TextAsset("""
            { "tweens": [
                { "id": "leave", "tween-type": "translate", "duration": 0.5, "to-position-x": 100, "triggered-tweens": [{ "id": "swell", "sync-ending": true }] },
                { "id": "swell", "tween-type": "size", "duration": 0.2, "delta-size-x": 50 }] }
            """, "third"));
        Managers.TweenManager.ApplyTween(element, "leave");
        Script.RunSeconds(0.3);
        element.SetWidth(400f);
        Script.RunSeconds(0.6);

        // The goal is fixed when the first tween begins: 100 + 50 = 150. The width of 400 set in
        // between doesn't shift it.
        Assert.Equal(150f, element.RectTransform.SizeDelta.X);
    }
}

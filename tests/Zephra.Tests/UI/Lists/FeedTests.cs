/*
 * Checks a DynamicScrollView used as a feed whose newest line stands at the bottom. The
 * constructor loads a feed of 300 by 200 and a pool of bubbles; Add wraps a text and a height in a
 * Line and hands it to the feed. A Line holds the data for as long as it is in the feed, while a
 * Bubble from the pool shows it just while it is in view. Shown reads the visible bubbles from top
 * to bottom, and the tests compare their places.
 */
using System.Numerics;
using Zephra.UI;

namespace Zephra.Tests.UI;

public sealed class FeedTests : ScreenFixture
{
    private readonly DynamicScrollView feed;
    private readonly ObjectPool<Bubble> pool;

    public FeedTests()
    {
        App.Screen.Resize(1000, 1000);
        // The mask has its pivot at the upper left, so Y counts down from the top edge as negative
        // numbers and -200 is the lower edge.
        WriteContent("templates/feed.json", """
            {
              "name": "feed", "rect": "center 300 200",
              "components": [{ "type": "Image", "fields": { "color": "#0000" } },
                { "type": "DynamicScrollView", "fields": { "visibleElementsMask": "#mask", "content": "#mask", "dragPower": 1, "scrollWheelPower": 60 } }],
              "children": [{ "name": "mask", "id": "mask", "rect": { "anchorMin": [0, 0], "anchorMax": [1, 1], "pivot": [0, 1], "size": [0, 0] } }]
            }
            """);
        WriteContent("templates/bubble.json", """{ "name": "bubble", "rect": "top-left 0 0 100 50", "components": ["Bubble"] }""");
        feed = App.Resources.Load<Template>("templates/feed").Instantiate(Managers.UIManager.GetLayer("Front")).Get<DynamicScrollView>()!;
        // The bubble in the template serves as the pool's model and is not shown itself; what the
        // pool makes goes under the feed's content.
        pool = new ObjectPool<Bubble>(App.Resources.Load<Template>("templates/bubble").Root.Get<Bubble>()!, feed.Content);
    }

    [Fact]
    public void A_feed_follows_its_newest_line_and_leaves_a_reader_where_he_is()
    {
        Add("a", 50f);
        // A line that does not fill the view starts 10 below the top, with nothing scrolled.
        Assert.Equal((-10f, 0f), (Shown()[0].Y, feed.VirtualScrollValue));
        for (var i = 0; i < 9; i++)
            Add(i.ToString(), 50f);
        Assert.Equal(["5", "6", "7", "8"], Shown().Select(line => line.Text));
        // Four lines of 50 fill the height of 200. The newest starts at -150 and so ends exactly
        // at the lower edge.
        Assert.Equal(-150f, Shown()[^1].Y);
        foreach (var height in (float[])[100f, 200f])
        {
            feed.Get<RectTransform>()!.SetSize(1, height);
            Script.RunFrames();
            // Whatever the height of the view, the newest line of 50 stays on the lower edge: -50
            // for 100 and -150 for 200.
            Assert.Equal(("8", 50f - height), Shown()[^1]);
        }

        // One step up leaves the bottom, and from then on a new line must not move what the reader
        // sees.
        Script.Pointer.Wheel(feed, 1f);
        var before = Shown();
        var late = Add("late", 50f);
        Script.RunFrames();
        Assert.Equal(before, Shown());

        // Its text changes while nobody sees it.
        late.Grow(80f);
        Script.RunFrames();
        Assert.Empty(Reported.Exceptions);
        for (var i = 0; i < 5; i++)
            Script.Pointer.Wheel(feed, -1f);
        // Back at the bottom the line stands with the height it got unseen: 200 - 80 = 120.
        // Growing it to 120 in view moves its top up to 200 - 120 = 80.
        Assert.Equal(("late", -120f), Shown()[^1]);

        var seen = Shown().Count;
        late.Grow(120f);
        Script.RunFrames();
        Assert.Equal(("late", -80f), Shown()[^1]);
        // The content counts pooled bubbles too, visible or not. Eleven lines were added, so a
        // limit of 7 shows that bubbles are used again.
        Assert.InRange(feed.Content.ChildCount, seen, 7);
    }

    [Fact]
    public void Old_lines_make_room_and_lines_that_came_while_the_feed_was_hidden_are_there_when_it_is_shown()
    {
        for (var i = 0; i < 20; i++)
            Add(i.ToString(), 50f);
        Assert.Equal(200f, feed.MinVirtualScrollValue);

        feed.SceneObject.SetActive(false);
        Add("hidden", 30f);
        Add("last", 30f);
        feed.SceneObject.SetActive(true);
        Script.RunFrames();
        // The two lines of 30 that came while the feed was inactive end at the lower edge: -140 -
        // 30 = -170 and -170 - 30 = -200.
        Assert.Equal([("hidden", -140f), ("last", -170f)], Shown().TakeLast(2));

        feed.Clear();
        Assert.Empty(Shown());
        Add("new", 40f);
        // After Clear the layout starts afresh, with the same 10 at the top as for a first line.
        Assert.Equal([("new", -10f)], Shown());
    }

    private Line Add(string text, float height)
    {
        var line = new Line(pool, text, height);
        feed.AddElement(line);
        return line;
    }

    /// <summary>
    /// Inactive bubbles are not found, so those released to the pool drop out. Y falls from top to
    /// bottom, hence the descending order.
    /// </summary>
    private List<(string Text, float Y)> Shown() => [.. feed.SceneObject.GetAllInChildren<Bubble>()
        .Select(bubble => (bubble.Text, bubble.RectTransform.AnchoredPosition.Y)).OrderByDescending(line => line.Y)];

    private sealed class Line(ObjectPool<Bubble> pool, string text, float height) : BaseDynamicScrollViewElement<Bubble>(pool)
    {
        /// <summary>
        /// Hides the constructor parameter of the same name in the members below, so Grow and
        /// OnSetupRenderer share this one changeable value.
        /// </summary>
        private float height = height;

        public void Grow(float value)
        {
            height = value;
            // Marks the line for measuring again. With a renderer the new height is applied at
            // once; without one it waits until OnSetupRenderer runs for the next bubble.
            NeedsResizing = true;
            if (Renderer is not null)
                OnSetupRenderer();
        }

        protected override void OnSetupRenderer()
        {
            Renderer!.Text = text;
            Renderer.RectTransform.SizeDelta = new Vector2(100f, height);
        }

        protected override string GetDebugElementIdentifier() => text;
    }
}

public sealed class Bubble : Component, IPooledObject
{
    public string Text { get; set; } = "";

    void IPooledObject.OnCreated()
    {
    }

    public void OnBeforeDestroy()
    {
    }

    public void OnGet() => SceneObject.SetActive(true);

    public void OnBeforeRelease() => SceneObject.SetActive(false);

    /// <summary>
    /// Keeps the local values under the new parent, so the bubble's place is not recalculated from
    /// where it stood before.
    /// </summary>
    public void SetParent(Transform parent) => Transform.SetParent(parent, keepWorldPlacement: false);
}

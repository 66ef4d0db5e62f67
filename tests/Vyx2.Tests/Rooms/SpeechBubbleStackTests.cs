/*
 * Checks where SpeechBubbleStack puts balloons. A stack is built from the free area, the bars to
 * avoid and the faces behind; Place takes the rectangle a balloon would like and returns a move,
 * which Moved adds to it. The stack remembers what it has placed, so the order of calls matters,
 * and balloons that must give way to each other need the same stack. Y grows upwards.
 */
using System.Numerics;
using Vyx2.Rooms;

namespace Vyx2.Tests.Rooms;

public sealed class SpeechBubbleStackTests
{
    private static readonly Rect Free = new(0f, 0f, 1900f, 900f);
    private static readonly Rect Corner = new(0f, 800f, 350f, 280f);

    [Fact]
    public void What_five_neighbours_say_can_all_be_read_and_the_first_stays_where_it_is()
    {
        var stack = new SpeechBubbleStack(Free, [Corner], []);
        // Each rectangle is 300 by 80 but lies just 40 further right and 15 higher than the one
        // before, so neighbours overlap until they are moved.
        var balloons = Enumerable.Range(0, 5).Select(speaker => new Rect(700f + 40f * speaker, 300f + 15f * speaker, 300f, 80f)).ToList();

        var places = balloons.ConvertAll(balloon => Moved(balloon, stack.Place(balloon, Vector2.Zero)));

        Assert.Equal(balloons[0], places[0]);
        // Balloons may rise but not sink, and must still cover the x of their old centre, so that
        // they stay above their speakers.
        Assert.All(places.Zip(balloons), pair =>
        {
            Assert.True(pair.First.YMin >= pair.Second.YMin && pair.First.YMax <= Free.YMax);
            Assert.InRange(pair.Second.Center.X, pair.First.XMin, pair.First.XMax);
        });
        AssertApart(places);
    }

    /// <summary>
    /// The face begins 100 to the right of x. In the first case it spans 800 to 900 by 420 to 510
    /// and cuts into the balloon; in the second it begins at 1600, and the balloon must not move at
    /// all.
    /// </summary>
    [Theory]
    [InlineData(700f, 420f, true)]
    [InlineData(1500f, 300f, false)]
    public void A_bubble_gives_way_to_the_face_behind_it(float x, float y, bool isInTheWay)
    {
        var (balloon, face) = (new Rect(700f, 400f, 300f, 80f), new Rect(x + 100f, y, 100f, 90f));

        var move = new SpeechBubbleStack(Free, [], [face]).Place(balloon, Vector2.Zero);

        Assert.Equal(isInTheWay, move != Vector2.Zero);
        Assert.Equal(0f, Moved(balloon, move).Intersect(face).Height * Moved(balloon, move).Intersect(face).Width);
    }

    [Fact]
    public void At_the_upper_edge_and_beside_the_corner_a_bubble_stays_clear_of_the_bars()
    {
        var stack = new SpeechBubbleStack(Free, [Corner], []);
        // "high" sticks out 60 above the edge and has to sink. "cornered" covers the last 60 of
        // the corner's width and has to go right, while "below" lies under the corner with its
        // whole width and has to go down to 800.
        Rect high = new(900f, 880f, 200f, 80f), cornered = new(290f, 780f, 200f, 80f), below = new(50f, 780f, 200f, 80f);

        Assert.Equal(Free.YMax, Moved(high, stack.Place(high, Vector2.Zero)).YMax);
        Assert.True(Moved(cornered, stack.Place(cornered, Vector2.Zero)).XMin >= Corner.XMax);
        Assert.True(Moved(below, stack.Place(below, Vector2.Zero)).YMax <= Corner.YMin);
    }

    [Fact]
    public void A_bubble_that_has_to_sink_below_the_bar_shows_as_much_as_possible_of_its_speaker()
    {
        Rect bar = new(0f, 760f, 1900f, 140f), balloon = new(600f, 740f, 500f, 100f), speaker = new(780f, 640f, 90f, 100f);

        var place = Moved(balloon, new SpeechBubbleStack(Free, [bar], [speaker]).Place(balloon, Vector2.Zero));

        Assert.True(place.YMax <= bar.YMin);
        // The overlap may be 54 of the face's 90. Sinking alone would cover the whole width, so
        // the balloon must also go aside, for instance until it begins at 816.
        Assert.InRange(place.Intersect(speaker).Width, 0f, 0.6f * speaker.Width);
    }

    [Fact]
    public void What_four_say_below_the_upper_edge_can_all_be_read()
    {
        var stack = new SpeechBubbleStack(Free, [Corner], []);
        var balloons = Enumerable.Range(0, 4).Select(speaker => new Rect(700f + 40f * speaker, 850f + 10f * speaker, 300f, 80f)).ToList();

        var places = balloons.ConvertAll(balloon => Moved(balloon, stack.Place(balloon, Vector2.Zero)));

        // Four balloons of 80 take 320, so a band of 350 below the edge leaves 30 for gaps.
        Assert.All(places, place => Assert.InRange(place.YMin, Free.YMax - 350f, Free.YMax - place.Height));
        AssertApart(places);
    }

    /// <summary>
    /// Takes each pair once. The area is compared, so balloons that share an edge count as apart.
    /// </summary>
    private static void AssertApart(IReadOnlyList<Rect> places) =>
        Assert.All(places.SelectMany((one, i) => places.Skip(i + 1), (one, other) => one.Intersect(other)), overlap => Assert.Equal(0f, overlap.Width * overlap.Height));

    private static Rect Moved(Rect balloon, Vector2 move) => new(balloon.Min + move, balloon.Size);
}

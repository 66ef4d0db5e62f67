using System.Numerics;
using Engine;
using Engine.Input;
using Engine.Testing;

namespace Plays;

public sealed partial class Player
{
    private const int DragSteps = 8;
    private const int LooksBeforeHelping = 20;
    private const int LooksBetweenHelps = 4;
    private const float ShortestPull = 40;
    private const int ClicksRemembered = 4;

    private readonly Queue<string> clicks = [];

    /// <summary>He clicks the moment he sees it, as children do: the game has to cope with that, also while a screen still loads.</summary>
    /// <param name="label">A text that he reads, or else the name of a button, a picture or a thing in the room.</param>
    /// <param name="skip">How many others of that label come before it, in the order of reading.</param>
    public Player Clicks(string label, int skip = 0) => ClicksOn($"\"{label}\"", () => Aim.At(label, skip), waitsForRest: false);

    /// <summary>As quickly as a hand does it, however long the frames are on a busy machine.</summary>
    public Player DoubleClicks(string label, int skip = 0) => PressesOn($"\"{label}\"", () => Aim.At(label, skip), waitsForRest: false).ClicksOnceMore();

    public Player DoubleClicksAt(float x, float y) => Remembers($"{x}, {y}").PointsAt(x, y).FeedNext(Aim.Press).ClicksOnceMore();

    /// <summary>Where the place lies outside the window or below the HUD, he pulls the room about first.</summary>
    public Player ClicksFloor(float x, float z) =>
        ClicksOn($"the floor at {x}, {z}", () => Aim.AtFloor(x, z), whenHindered: () => PullsToTheMiddle(Ask(() => Aim.OnScreen(x, z))));

    /// <summary>In pixels from the upper left, as in a picture, whatever lies there. He has seen it, so he does not press too soon after it has come.</summary>
    public Player ClicksAt(float x, float y) => Remembers($"{x}, {y}").PointsAt(x, y)
        .Until(() => Ask(() => App.Events.IgnoresPressAt(App.Input.MousePosition)) ? $"cannot click at {x}, {y}: what lies there has only just come" : null).Click();

    /// <summary>Where he points already, for what is soon gone.</summary>
    public Player Click() => FeedNext(Aim.Press).ReleasesTheButton();

    public Player PointsAt(string label, int skip = 0) => PointsAt($"\"{label}\"", () => Aim.At(label, skip));

    public Player PointsAt(float x, float y) => Move(new Vector2(x, window.Height - y));

    /// <summary>From where he points; y counts downwards.</summary>
    public Player DragsBy(float x, float y) => Pulls(x, y).ReleasesTheButton();

    /// <summary>Over where he points; positive notches lead away from him.</summary>
    public Player TurnsTheWheel(float notches) => Feed(() => App.Input.FeedWheel(new Vector2(0, notches)));

    public Player Types(string text) => Feed(() => App.Input.FeedText(text));

    /// <summary>In place of what the field holds.</summary>
    public Player Types(string text, string into) => Clicks(into).Presses(Key.A, KeyModifiers.Control).Types(text);

    public Player Presses(Key key, KeyModifiers modifiers = KeyModifiers.None) =>
        FeedNext(Refusals.ComesAClick).FeedNext(() => App.Input.FeedKey(key, down: true, modifiers)).Feed(() => App.Input.FeedKey(key, down: false));

    public Player ResizesTheWindow(int width, int height)
    {
        window = (width, height);
        return Feed(() => App.Screen.Resize(width, height));
    }

    /// <summary>He looks again in the very frame in which he presses, so that no click goes to what lies behind a popup that has just closed.</summary>
    private Player PressesOn(string what, Func<(Vector2? Place, string Hindrance)> aim, bool waitsForRest = true, Action? whenHindered = null) => Remembers(what).Until(() =>
    {
        PointsAt(what, aim, waitsForRest, whenHindered);
        var look = game!.Value.Machine.Adopt(aim);
        return Ask(() => Aim.PressIfStillThere(look)) ? null : $"cannot click {what}: it does not stay";
    });

    private Player ClicksOn(string what, Func<(Vector2? Place, string Hindrance)> aim, bool waitsForRest = true, Action? whenHindered = null) =>
        PressesOn(what, aim, waitsForRest, whenHindered).ReleasesTheButton();

    /// <param name="waitsForRest">Whether he waits until it has stopped moving.</param>
    private Player PointsAt(string what, Func<(Vector2? Place, string Hindrance)> aim, bool waitsForRest = true, Action? whenHindered = null)
    {
        Vector2? last = null;
        var hindered = 0;
        Until(() =>
        {
            var (before, (place, hindrance)) = (last, Ask(aim));
            last = place;
            if (place is null && ++hindered >= LooksBeforeHelping && hindered % LooksBetweenHelps == 0)
                whenHindered?.Invoke();
            return place is null ? $"cannot click {what}: {hindrance}"
                : waitsForRest && (before is null || Vector2.Distance(before.Value, place.Value) > 2f) ? $"cannot click {what}: it keeps moving"
                : null;
        });
        return Move(last!.Value);
    }

    /// <summary>So that a complaint can say what came before it.</summary>
    private Player Remembers(string clicked)
    {
        clicks.Enqueue(clicked);
        if (clicks.Count > ClicksRemembered)
            clicks.Dequeue();
        return this;
    }

    private void PullsToTheMiddle(Vector2 place)
    {
        var middle = new Vector2(window.Width, window.Height) / 2;
        var way = Vector2.Clamp(middle - place, -middle * 0.6f, middle * 0.6f);
        // A pull of a few pixels would be a click, and one on a popup would not reach the room.
        if (way.Length() > ShortestPull && Ask(() => Aim.IsClearOfUI(middle)))
        {
            // What is let go in full swing slides on, past the middle and often out of the window on the other side.
            Move(middle).Pulls(way.X, -way.Y).Waits(0.15).ReleasesTheButton();
        }
    }

    private Player Pulls(float x, float y)
    {
        var from = Ask(() => App.Input.MousePosition);
        FeedNext(Aim.Press);
        for (var step = 1; step <= DragSteps; step++)
            Move(from + new Vector2(x, -y) * step / DragSteps);
        return this;
    }

    private Player Move(Vector2 place) => FeedNext(() => App.Input.FeedMouse(place));

    private Player ClicksOnceMore()
    {
        var time = Ask(() => App.Clock.RealTime);
        return FeedNext(() => App.Input.FeedButton(0, down: false, time)).FeedNext(() => App.Input.FeedButton(0, down: true, time + 0.1)).ReleasesTheButton();
    }

    private Player ReleasesTheButton() => Feed(() => App.Input.FeedButton(0, down: false));

    /// <summary>Waits until his program has seen it.</summary>
    private Player Feed(Action input)
    {
        FeedNext(input).Ask(() => true);
        return this;
    }

    /// <summary>In a frame of its own, before anything that he does or asks later.</summary>
    private Player FeedNext(Action input)
    {
        var (machine, errands, _) = game ?? throw new InvalidOperationException($"{Name} is not playing.");
        errands.Add(machine.Adopt(input));
        return this;
    }
}

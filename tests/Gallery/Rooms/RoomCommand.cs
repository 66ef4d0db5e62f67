/*
 * Draws one room or prop from the content sources into a PNG, with options for the day, story,
 * figures, animation and view. Run checks the words, starts the runtime and turns known kinds of
 * exceptions into a message and exit code 1. Save then builds the scene step by step: the room,
 * the day's look, characters, figures and animation, then the camera, the drawing and the overlay.
 * RoomWalks supplies the spawn point, the goals and the problems that are reported at the end.
 */
using System.Globalization;
using System.Numerics;
using ContentPacker;
using Engine;
using Engine.Animation;
using Engine.Drawing;
using Gallery.Offline;
using SkiaSharp;
using Vyx2;
using Vyx2.Rooms;
using Zephra.Core;

namespace Gallery.Rooms;

/// <summary>Draws a room or a prop as the game's camera sees it.</summary>
internal sealed class RoomCommand(bool isProp, Dictionary<string, string> options)
{
    public const string Room = "room";
    public const string Prop = "prop";

    private const float UsualDistance = 150f;

    private static readonly string[] Options = ["--whole", "--at", "--distance", "--phone", "--figures", "--walk", "--play", "--day", "--story"];

    public static int Run(string[] words)
    {
        // Skips kind, name and path. "--at=3,4" becomes the key "--at" with the value "3,4". An
        // option without "=" gets its own name as value, which Save relies on for --story. When an
        // option is repeated, the first one counts.
        var options = words.Skip(3).Select(word => word.Split('=', 2)).DistinctBy(pair => pair[0]).ToDictionary(pair => pair[0], pair => pair[^1]);
        if (words is not [var kind, var name, var path, ..] || options.Keys.Except(Options).Any())
        {
            Console.Error.WriteLine($"Usage: Gallery ({Room} | {Prop}) NAME PICTURE.png [--whole | --at=X,Z] [--distance=150] [--phone] [--figures] [--walk] [--play=ANIMATION,SECONDS] [--day=12-24] [--story[=LAST-QUEST]]");
            return 2;
        }

        using var runtime = new Runtime(new RuntimeOptions { ContentFolder = PackedRooms.ContentFolder }.WithGameNames());
        try
        {
            return new RoomCommand(kind == Prop, options).Save(name, path) ? 0 : 1;
        }
        catch (Exception problem) when (problem is ContentException or DamagedContentException or FormatException or Newtonsoft.Json.JsonException)
        {
            // A ContentException knows its file and line, so these are put in front of the
            // message. The other kinds caught here give only their message.
            Console.Error.WriteLine(problem is ContentException named ? $"content/{named.File}({named.Line}): {named.Message}" : problem.Message);
            return 1;
        }
    }

    /// <summary>
    /// The point is the decimal sign on every machine, as the comma separates the parts of --at and
    /// --play.
    /// </summary>
    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    private static TownDays DayOfYear(string? text)
    {
        // Without a text it is today in UTC. "12-24" is read as that day of the current UTC year,
        // and anything of another form throws a FormatException, which Run reports.
        var day = text is null ? DateOnly.FromDateTime(DateTime.UtcNow) : DateOnly.ParseExact($"{DateTime.UtcNow.Year}-{text}", "yyyy-MM-dd", CultureInfo.InvariantCulture);
        // Takes the last stretch that begins on or before the day. With stretches from 1 January,
        // 1 March and 1 June, 24 April gets the one from March. This needs them in ascending
        // order.
        return PackedRooms.Year(day.Year).Last(days => days.First <= day);
    }

    private bool Save(string name, string path)
    {
        _ = new EventBus();
        OfflineFramework.StartForAvatars(new ContentFolderAssets(PackedRooms.GeneratedFolder));
        var packed = new PackedRooms();
        var room = isProp ? packed.ShowProp(name) : packed.ShowRoom(name);
        // Worked out for props as well, although only rooms are changed by it, so a malformed
        // --day stops a prop too.
        var day = DayOfYear(options.GetValueOrDefault("--day"));
        if (!isProp)
            day.ShowIn(room);
        // A plain --story has its own name as value and stands for the first morning, which
        // StoryMoment takes as an empty quest. A month without a season places nobody.
        if (options.GetValueOrDefault("--story") is { } lastDone)
            StoryMoment.Of(day.First.Month, lastDone == "--story" ? "" : lastDone)?.PlaceCharacters(packed, name);
        var walks = new RoomWalks(room);
        // A prop gets no strollers, only the figures at its goals and at the spawn point.
        if (options.ContainsKey("--figures"))
            new RoomFigures(walks).Add(strollers: isProp ? 0 : 8);
        // Needs exactly two parts, an animation and its seconds; with any other number nothing is
        // played.
        if (options.GetValueOrDefault("--play")?.Split(',') is [var animation, var seconds])
            Play(room, animation, Number(seconds));

        // Also sets the screen size, which the drawing below reads, so it has to come first.
        var camera = LookAt(room, walks.Spawn);
        using var surface = new MemorySurface();
        var canvas = surface.Begin()!;
        App.Stage.Draw(canvas, App.Screen.Width, App.Screen.Height);
        // Paints on the same canvas after the scene, so that the marks lie on top, and before the
        // snapshot, so that they are in the picture.
        if (options.ContainsKey("--walk"))
            new WalkOverlay(canvas, camera).Draw(room, walks);

        using var picture = surface.Snapshot()!;
        using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(path, png.ToArray());
        // The picture is already written by now. Problems only add messages and make the exit code
        // 1.
        var problems = walks.Problems.ToList();
        problems.ForEach(Console.Error.WriteLine);
        return problems.Count == 0;
    }

    private static void Play(SceneObject room, string animation, float seconds)
    {
        // Animators without such a state are left as they are, so one name can be tried on a whole
        // room.
        foreach (var animator in room.GetAllInChildren<Animator>().Where(animator => RoomProp.AnimationStateExists(animator, animation)))
        {
            animator.Play(animation);
            animator.Advance(0f);
            animator.Advance(seconds);
        }
    }

    private Camera LookAt(SceneObject room, Vector3 spawn)
    {
        // Decides the view alone: --at, --distance and --phone have no effect beside it.
        if (options.ContainsKey("--whole"))
            return RoomCamera.LookAtAll(room, width: 1700);

        // Without a complete X,Z the camera looks at the origin for a prop, around which its two
        // copies stand, and at the spawn point for a room.
        var floor = options.GetValueOrDefault("--at")?.Split(',') is [var x, var z] ? new Vector3(Number(x), 0f, Number(z)) : isProp ? Vector3.Zero : spawn;
        var distance = options.TryGetValue("--distance", out var given) ? Number(given) : isProp ? 120f : UsualDistance;
        var (width, height) = options.ContainsKey("--phone") ? (540, 960) : (1280, 720);
        return RoomCamera.LookAt(floor + new Vector3(0f, isProp ? 1.5f : 1f, 0f), distance, width, height);
    }
}

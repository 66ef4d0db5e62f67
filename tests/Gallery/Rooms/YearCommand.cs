/*
 * Makes one sheet with a row for each room and a picture for each of twelve days of the coming
 * year. Run starts the runtime and the packed rooms, shows one room at a time and changes it from
 * day to day, with the characters of the season's first morning. Problems are gathered over the
 * whole year and printed after the sheet is saved; any of them makes the exit code 1.
 */
using Engine;
using Gallery.Offline;
using Gallery.Sheets;
using Vyx2;
using Vyx2.Rooms;
using Zephra.Core;

namespace Gallery.Rooms;

/// <summary>Draws all rooms as they are on twelve days of the next year, on one sheet.</summary>
internal static class YearCommand
{
    public const string Name = "year";

    private const int Width = 180;

    /// <summary>Of what a player can pan over.</summary>
    private const float Shown = 0.8f;

    /// <summary>Months and days. Each festival is on one of them.</summary>
    private static readonly (int, int)[] Days = [(1, 15), (2, 14), (3, 28), (4, 25), (5, 15), (6, 15), (7, 25), (8, 15), (9, 15), (10, 31), (11, 15), (12, 24)];

    public static int Run(string path)
    {
        using var runtime = new Runtime(new RuntimeOptions { ContentFolder = PackedRooms.ContentFolder }.WithGameNames());
        _ = new EventBus();
        OfflineFramework.StartForAvatars(new ContentFolderAssets(PackedRooms.GeneratedFolder));
        var packed = new PackedRooms();
        var year = PackedRooms.Year(DateTime.UtcNow.Year + 1);
        // Room for twelve pictures of 180 side by side, 2160 in all. EndRow then starts the next
        // room on a new row.
        var sheet = new Sheet { Widest = Days.Length * Width };
        var problems = new List<string>();
        foreach (var file in Directory.EnumerateFiles(Path.Combine(PackedRooms.ContentFolder, "rooms"), "*.json").Order())
        {
            var room = packed.ShowRoom(Path.GetFileNameWithoutExtension(file));
            // Asks about all stretches of the year, not just the twelve days drawn, so a problem
            // can be reported that no picture shows.
            problems.AddRange(TownDays.Tell(year.SelectMany(days => days.ProblemsIn(room))));
            // Everything that appears at night is switched off once for the room, so that the
            // pictures show it by day.
            room.GetAllInChildren<DayNightTransition>().FindAll(change => change.VisibleAtNight).ForEach(change => change.SceneObject.SetActive(false));
            foreach (var (month, day) in Days)
            {
                var date = new DateOnly(year[0].First.Year, month, day);
                // The last stretch that has begun by the date. The same room object is changed
                // again for each date.
                year.Last(days => days.First <= date).ShowIn(room);
                var characters = StoryMoment.Of(month, lastDone: "")?.PlaceCharacters(packed, room.Name);
                var camera = RoomCamera.LookAtAll(room, Width);
                // Narrows the angle from 3° to 2.4°, which keeps about the middle 80% of the view
                // at the same picture size.
                camera.FieldOfView *= Shown;
                // LookAtAll has just set the screen to this room's proportions, so its size is
                // that of the picture.
                sheet.Add($"{date:d MMMM}", camera.TakePicture(App.Screen.Width, App.Screen.Height));
                // The camera and characters go at once, before the next day is drawn, or they
                // would pile up in the later pictures.
                camera.SceneObject.DestroyNow();
                characters?.ForEach(character => character.DestroyNow());
            }

            sheet.EndRow();
            room.DestroyNow();
        }

        sheet.Save(path);
        problems.ForEach(Console.Error.WriteLine);
        return problems.Count == 0 ? 0 : 1;
    }
}

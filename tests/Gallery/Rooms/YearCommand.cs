using System.Numerics;
using Engine;
using Gallery.Offline;
using Gallery.Sheets;
using Vyx2;
using Zephra.Core;

namespace Gallery.Rooms;

/// <summary>Draws plaza and beach as they are on the first mornings of the seasons and festivals of the next year, on one sheet.</summary>
internal static class YearCommand
{
    public const string Name = "year";

    private const int Width = 700;
    private const int Height = 440;
    private const float Distance = 290f;

    private static readonly string[] Rooms = ["basic_plaza", "basic_beach"];
    private static readonly Vector3 Middle = new(-1.5f, 2f, 1.5f);

    public static int Run(string path)
    {
        using var runtime = new Runtime(new RuntimeOptions { ContentFolder = PackedRooms.ContentFolder }.WithGameNames());
        _ = new EventBus();
        OfflineFramework.StartForAvatars(new ContentFolderAssets(PackedRooms.GeneratedFolder));
        var packed = new PackedRooms();
        var rooms = Rooms.Select(packed.ShowRoom).ToList();
        var sheet = new Sheet { Widest = 4 * Width };
        var problems = new List<string>();
        foreach (var days in PackedRooms.Year(DateTime.UtcNow.Year + 1))
        {
            foreach (var room in rooms)
            {
                rooms.ForEach(other => other.SetActive(other == room));
                problems.AddRange(days.ProblemsIn(room));
                var characters = StoryMoment.Of(days.First.Month, lastDone: "")?.PlaceCharacters(packed, room.Name);
                sheet.Add($"{days}", RoomCamera.LookAt(Middle, Distance, Width, Height).TakePicture(Width, Height));
                characters?.ForEach(character => character.DestroyNow());
            }
        }

        sheet.Save(path);
        problems.ForEach(Console.Error.WriteLine);
        return problems.Count == 0 ? 0 : 1;
    }
}

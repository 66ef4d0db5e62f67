using Vyx2.Rooms;

namespace Plays.Rooms;

/// <summary>Steps for the rooms behind the plaza's doors.</summary>
internal static class Outing
{
    public static Player TakesTheDoorTo(this Player player, string room, float x, float z) => player.ZoomsOut().ClicksFloor(x, z).StandsIn(room).ZoomsOut();

    /// <summary>So far that nearly all of the room can be clicked.</summary>
    public static Player ZoomsOut(this Player player) => player.Waits(0.5).PointsAt(640, 300).TurnsTheWheel(-12).Waits(0.5);

    public static bool IsThere(int propId) => RoomViewer.Instance!.TryGetPropFromId(propId, out var prop) && prop.SceneObject.ActiveSelf;
}

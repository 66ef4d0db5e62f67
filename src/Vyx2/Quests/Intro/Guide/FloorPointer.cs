using System.Numerics;
using Engine.UI;
using Vyx2.Rooms;

namespace Vyx2.Quests;

/// <summary>Keeps a hand on a free part of the floor, because a click on an object or a player would not make the avatar walk.</summary>
public sealed class FloorPointer : Component
{
    private const double SecondsBetweenLooks = 0.2;

    /// <summary>Places to try, measured from the centre of the window, where the avatar stands. The floor near his feet is rarely covered.</summary>
    private static readonly Vector2[] Places =
    [
        new(120, -170), new(-120, -170), new(190, -130), new(-190, -130), new(0, -210), new(230, -40), new(-230, -40), new(200, -220), new(-200, -220),
    ];

    /// <summary>Points around the hand that must be free as well, because nobody clicks exactly where the hand points.</summary>
    private static readonly Vector2[] Around = [Vector2.Zero, new(30, 0), new(-30, 0), new(0, 30), new(0, -30)];

    private double nextLook;

    protected override void OnLateFrame()
    {
        if (App.Clock.Time < nextLook || RoomViewer.Instance is not { } room)
            return;

        nextLook = App.Clock.Time + SecondsBetweenLooks;
        if (!IsFree(RectTransform.AnchoredPosition))
            RectTransform.AnchoredPosition = Places.Where(IsFree).FirstOrDefault(Places[0]);

        bool IsFree(Vector2 place) => Array.TrueForAll(Around, step =>
        {
            var point = ((RectTransform)Transform.Parent!).LocalToWorldPoint(new Vector3(place + step, 0f));
            return room.IsFloorAt(ScreenPoint.FromWorld(point, Managers.UIManager.Camera));
        });
    }
}

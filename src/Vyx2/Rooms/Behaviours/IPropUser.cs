namespace Vyx2.Rooms;

/// <summary>Implemented by parts of a screen that need the prop which opened the screen.</summary>
public interface IPropUser
{
    void SetProp(RoomProp prop);
}

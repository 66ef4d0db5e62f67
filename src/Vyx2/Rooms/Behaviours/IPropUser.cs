namespace Vyx2.Rooms;

/// <summary>A part of a screen that wants to know the prop which opened it.</summary>
public interface IPropUser
{
    void SetProp(RoomProp prop);
}

/*
 * Tells whether a RoomLoadingStatusEvent reports one prop or the end.
 */
namespace Vyx2.Rooms;

public enum RoomLoadingStatusEventType
{
    PropLoaded = 0,
    LoadingDone = 1,
}

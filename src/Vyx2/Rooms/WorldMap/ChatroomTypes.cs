/*
 * Numbers the kinds of room; the default value is Plaza, not None.
 */
namespace Vyx2.Rooms;

public enum ChatroomTypes
{
    Plaza = 0,
    Beach = 1,
    VIPClub = 2,
    Forest = 3,
    None = 4,
}

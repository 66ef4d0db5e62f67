/*
 * Tells the handler of a URLEvent what to do with its address.
 */
namespace Zephra.Core;

public enum URLEventType
{
    OPEN_URL = 0,
}

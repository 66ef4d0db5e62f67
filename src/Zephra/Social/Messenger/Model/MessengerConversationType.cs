/*
 * Separates one-to-one from group conversations, which CreateListFrom removes; Unknown is the
 * fallback when reading.
 */
namespace Zephra.Social;

public enum MessengerConversationType
{
    Unknown = -1,
    OneToOne = 1,
    Group = 2,
}

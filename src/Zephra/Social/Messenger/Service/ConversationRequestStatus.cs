/*
 * Distinguishes a search that found no conversation from one that failed.
 */
namespace Zephra.Social;

public enum ConversationRequestStatus
{
    NotFound = 0,
    Error = 1,
    Found = 2,
}

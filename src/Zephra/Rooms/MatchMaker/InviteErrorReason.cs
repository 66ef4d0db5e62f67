/*
 * Holds the refusal of an invitation; ReasonPhrase is null if the text was not JSON.
 */
namespace Zephra.Rooms;

public sealed record InviteErrorReason(string? Message, string? ReasonPhrase);

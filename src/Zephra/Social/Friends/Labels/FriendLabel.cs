/*
 * Immutable label entry of a friend, which also names its game.
 */
namespace Zephra.Social;

public sealed record FriendLabel(string? LabelResourceIdentifier, string? Created, string? GameId);

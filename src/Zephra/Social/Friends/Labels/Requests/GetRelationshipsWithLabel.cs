/*
 * Lists a profile's friends with their labels in the current game.
 */
using Zephra.Account;

namespace Zephra.Social;

public sealed class GetRelationshipsWithLabel(string profileId) : LabelListRequest<ChosenFriends>(profileId, "labels", ServiceHelper.CurrentGameId);

/*
 * Adds static members to Managers, Services and Presence, so that callers reach the social
 * features as if those types declared them. The properties create nothing themselves but hand out
 * instances held elsewhere, in a StaticState, in Shared or in the class's own Instance. Presence
 * gets a method instead, which passes a notification type on to two factories.
 */
using Zephra.Net;

namespace Zephra.Social;

/// <summary>Makes the managers and services of the social features available through the framework's registries.</summary>
public static class SocialRegistry
{
    /// <summary>
    /// Creation and subscription stand together, so a manager made here also has its Reset called
    /// by Managers.HasReset.
    /// </summary>
    private static readonly StaticState<RelationshipManager> Relationships = new(() =>
    {
        var manager = new RelationshipManager();
        Managers.HasReset += manager.Reset;
        return manager;
    });

    extension(Managers)
    {
        public static RelationshipManager RelationshipManager => Relationships.Value;

        public static FriendNotificationManager FriendNotificationManager => FriendNotificationManager.Instance;

        public static RosterManager RosterManager => Shared<RosterManager>.Instance;

        public static ProfileManager ProfileManager => ProfileManager.Instance;
    }

    extension(Services)
    {
        public static ProfileService ProfileService => Shared<ProfileService>.Instance;

        public static ProfileRelationshipService ProfileRelationshipService => Shared<ProfileRelationshipService>.Instance;

        public static MessengerService MessengerService => Shared<MessengerService>.Instance;

        public static GiftsService GiftsService => Shared<GiftsService>.Instance;

        public static HighScoresService HighScoresService => Shared<HighScoresService>.Instance;
    }

    extension(Presence)
    {
        /// <summary>Registers how the activity bar shows one type of notification.</summary>
        public static void RegisterActivityBar(string localIdentifier, Type uiType, string iconStyle)
        {
            // The card and the bubble icon are registered under the same identifier; with only one
            // of the calls, the other factory would not learn of this type.
            ActivityCardFactory.Instance.RegisterActivity(localIdentifier, uiType);
            ActivityBubbleFactory.RegisterIcons(localIdentifier, iconStyle);
        }
    }
}

/*
 * These texts are the keys of UserPrivacyState.Permissions, filled with the names that the backend
 * sends. They must match letter for letter, case included: a key that is not found gives
 * PermissionState.No and no error.
 */
namespace Zephra.Account;

/// <summary>The backend's names of the features that need a permission.</summary>
public static class UserPermission
{
    public const string Chat = "allow_chat";
    public const string Comments = "allow_comments";
    public const string TextsInUgc = "allow_texts_in_ugcs";
    public const string PushNotificationMessages = "allow_push_notifications_messages";
    public const string PushNotificationFriendRequest = "allow_push_notifications_friend_requests";
    public const string PushNotificationMarketing = "allow_push_notifications_marketing";
    public const string SendDirectMessageToProfile = "send_direct_messages_to_profile";
    public const string CommentUgcByProfile = "comment_ugc_by_profile";
}

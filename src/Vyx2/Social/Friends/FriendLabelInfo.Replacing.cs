using Vyx2.Account;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

public sealed partial class FriendLabelInfo
{
    private const string Layer = nameof(UIConfig.FixedLayers.Back);

    /// <returns>Whether the player has ended a best friendship or cancelled a request for one, so that a place is free.</returns>
    public static async Task<bool> ReplaceBestFriend(CancellationToken ct)
    {
        if (await Managers.ViewManager.OpenTemplateAsync<ProfilePopup_RemoveToAddBestFriend>("ui_special_friends_popup_replace_best_friend", Layer, ct) is not { } view)
            return false;

        view.SetProfile(Current.Profile!);
        return await view.ResponseAsync(ct);
    }

    /// <returns>Whether the player has ended the relationship with his sweetheart or cancelled his request for one.</returns>
    public static async Task<bool> ReplaceSweetHeart(Profile newSweetHeart, CancellationToken ct)
    {
        if (await Managers.ViewManager.OpenTemplateAsync<ProfilePopup_RemoveToAddSweetHeart>("ui_special_friends_popup_replace_sweetheart", Layer, ct) is not { } view)
            return false;

        view.SetProfile(Current.Profile!, newSweetHeart);
        return await view.ResponseAsync(ct);
    }

    /// <summary>Asks the player to free a place for another special friend. Returns false if he does not.</summary>
    public static Task<bool> Replace(string? label, Profile friend, CancellationToken ct) => label switch
    {
        FriendLabels.BestFriends => ReplaceBestFriend(ct),
        FriendLabels.SweetHearts => ReplaceSweetHeart(friend, ct),
        _ => Task.FromResult(true),
    };

    /// <summary>
    /// Returns whether there is a place for a friend who has requested a label. If all are taken, asks the player to free one. The question closes
    /// with a message if the friend takes the request back.
    /// </summary>
    public static async Task<bool> MakesRoomFor(string? label, Profile friend, CancellationToken ct)
    {
        if (await HasSlots(label, ct))
            return true;

        using var question = CancellationTokenSource.CreateLinkedTokenSource(ct);
        var answer = Replace(label, friend, question.Token);
        await App.Loop.Until(() => answer.IsCompleted || !Managers.RelationshipManager.IsAskedFor(label, friend.Id), ct);
        if (answer.IsCompleted)
            return await answer;

        question.Cancel();
        GenericPopupBuilder.Create()
            .WithHeader("VYX2_FRIENDSHIP_TAKEN_BACK_HEADLINE")
            .WithBody("VYX2_FRIENDSHIP_TAKEN_BACK_{0}", [friend.Name])
            .WithAcceptButton("OK")
            .Build()
            .Open(nameof(UIConfig.FixedLayers.Front), PersistentState.NOT_PERSISTANT, ct)
            .Detach("The player was not told that a request was taken back");
        return false;
    }
}

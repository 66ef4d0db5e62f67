/*
 * Fills one card layout for gifts, new creations and comments on the player's creations.
 * SetupComponents connects the buttons, sets the icon and starts the method for the activity type,
 * which reveals parts at once and adds names, texts and pictures as they load. The creation found
 * on the way is kept in pgcInfo, which the primary button later uses to decide what to open.
 * Derived cards reuse Offer, ShowPlayer and the header, and override the confirm and decline
 * handlers.
 */
using Engine.Drawing;
using Vyx2.Creations;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>The card for gifts, new creations and comments. Only its icon is visible at first; each kind shows the parts it needs.</summary>
public class ActivityCardGeneric() : ActivityUIBase("activitybar_card_generic")
{
    private const string ButtonRowId = "3bd4d320-d144-43cd-b295-b6f38d879195";
    private const string PrimaryButtonId = "07f38726-1c6e-4a04-8b06-d3346ea11c76";
    private const string ConfirmButtonId = "de6fcd04-c4b9-4400-9830-ec51f7f15952";
    private const string DeclineButtonId = "d92fee45-a083-4ae2-a6d0-e744158e9438";
    private const string HeaderText = "ea7f182a-9aab-4e94-a83f-04fcd5282fbe";
    private const string Icon = "3e25f3ad-a57e-4e8f-80a3-84e7ad7ff010";
    private const string Face = "6bfa2f2e-cc26-4866-800b-dc3333d3abe2";
    private const string Preview = "c964382b-d6c4-4b68-ab9b-c1bbc7dad28b";
    private const string PreviewPicture = "bf5da3f7-4aba-458d-9ca9-2036bff28f04";
    private const string Status = "d67a60cd-8eed-46da-b28b-03e2630c552a";
    private const string StatusWords = "bca9f676-bdf9-45b6-9165-41d1b33d0453";
    private const string Comment = "c7d490bb-9c53-477d-b568-d8bd86742c52";
    private const string CommentWords = "8d288c40-ae56-435d-b769-4877f67e6201";

    /// <summary>
    /// Null until ShowCreation runs, and for gifts it stays null.
    /// </summary>
    private PGCDownloadingInfoBase? pgcInfo;

    protected TextUI Header => Part<TextUI>(HeaderText);

    protected ButtonUI ConfirmButton => Part<ButtonUI>(ConfirmButtonId);

    protected ButtonUI DeclineButton => Part<ButtonUI>(DeclineButtonId);

    private ButtonUI PrimaryButton => Part<ButtonUI>(PrimaryButtonId);

    protected override void SetupComponents()
    {
        base.SetupComponents();
        // The confirm and decline handlers are virtual, so an override in a derived card is what
        // runs on a click, without connecting it again.
        PrimaryButton.Clicked += OnPrimaryButtonClicked;
        ConfirmButton.Clicked += OnConfirmButtonClicked;
        DeclineButton.Clicked += OnDeclineButtonClicked;
        // A null payload leaves the card empty, while a payload of an unrelated class makes the
        // cast throw.
        if ((ActivityBarPayloadOverride?)Payload is not { } activity)
            return;

        GetComponentById<ImageUI>(Icon)?.SetStyle(Managers.StyleManager.GetStyle(activity.GetActivityIconStyle(), this));
        // Other types add nothing here. A derived card such as OnFriendLabelRequest reveals its
        // own parts after this method returns.
        var content = activity.GetActivityType() switch
        {
            ActivityType.GIFT_RECEIVED => ShowGift(activity.GetGiftGivenPayload()!),
            ActivityTypeVYX2.UGC_CREATED => ShowNewCreation(activity.GetPgcInfo()!),
            ActivityTypeVYX2.SOMEONE_COMMENTED_ON_YOUR_UGC => ShowComment(activity.GetCommentCreatedPayload()!),
            _ => Task.CompletedTask,
        };
        content.Detach("News of a friend could not be shown");
    }

    protected virtual void OnDeclineButtonClicked() => Close();

    protected virtual void OnConfirmButtonClicked()
    {
        // Only a gift opens the gift box. The card closes in either case.
        if (Payload is ActivityBarPayloadOverride activity && activity.GetActivityType() == ActivityType.GIFT_RECEIVED && activity.GetGiftGivenPayload() is { } given)
        {
            var gift = new Gift
            {
                GiftId = given.GiftId,
                GiverProfileId = given.GiverProfileId,
                ReceiverProfileId = given.ReceiverProfileId,
                InventoryItemId = given.InventoryItemId,
            };
            OpenGiftBoxPopup.Open(gift, nameof(UIConfig.FixedLayers.Front));
        }

        Close();
    }

    /// <param name="key">The localization key of the button's label; null keeps the label of the layout.</param>
    protected void Offer(ButtonUI button, string? key = null)
    {
        // The button sits in a row that is revealed with it, so showing the first button also
        // shows the row.
        Reveal<ImageUI>(ButtonRowId);
        button.Visible = true;
        if (key is not null)
            button.SetLocalizeKey(key);
    }

    protected void ShowPlayer(Profile player)
    {
        Reveal<ContainerUI>("activity-card-player");
        Reveal<AvatarSnapshotUI>(Face).Show(player);
    }

    private T Reveal<T>(string id)
        where T : UIBase
    {
        var part = Part<T>(id);
        part.Visible = true;
        return part;
    }

    private DynamicImageUI RevealPicture()
    {
        Reveal<ContainerUI>(Preview);
        return Reveal<DynamicImageUI>(PreviewPicture);
    }

    private void ShowStatus(string? text)
    {
        Reveal<ContainerUI>(Status);
        Reveal<TextUI>(StatusWords).SetText(text);
    }

    private async Task ShowGift(PresenceNotificationGiftGivenPayload gift)
    {
        // The claim button and the picture come before the wait, so the gift can be claimed while
        // the giver's name is still loading.
        Offer(ConfirmButton, "VYX2_CLAIM");
        RevealPicture().Load("img_giftbox01_preview");
        var giver = await ProfileManager.Instance.GetProfileFromCacheOrService(gift.GiverProfileId, Lifetime);
        Header.SetLocalizeKey("VYX2_GIFTS_SENDYOUAGIFT", [giver?.Name]);
    }

    private async Task ShowNewCreation(PGCDownloadingInfoBase creation)
    {
        await ShowCreation(creation, kind => kind.CreatedKey);
        // A WAYD creation is itself a text, so its first entry is shown as the status. If it has
        // no texts, the status stays hidden.
        if (creation.Type == UGCTypeStrings.WAYD && await UgcManager.GetUgcGenericBinary(creation, Lifetime) is { Texts: [var first, ..] })
            ShowStatus(first);
    }

    private async Task ShowComment(PresenceNotificationCommentCreatedPayload comment)
    {
        // Offered before the lookup, with the label of the layout, so the card has its button even
        // if the creation cannot be found. ShowCreation then changes the label if it knows the
        // kind.
        Offer(PrimaryButton);
        // The thread of a comment is looked up as the id of the creation that it belongs to.
        if (await Services.UgcService!.GetUgcInfoAsync(comment.ThreadId ?? "", Lifetime) is not { } creation)
        {
            Report.Error("ActivityCardGeneric: Trying to get pgc info from createdCommentPayload");
            return;
        }

        if (creation.Type == UGCTypeStrings.WAYD)
        {
            ShowStatus(comment.CommentText);
        }
        else
        {
            Reveal<ContainerUI>(Comment);
            Reveal<TextUI>(CommentWords).SetText(comment.CommentText);
        }

        await ShowCreation(creation, kind => kind.CommentedKey);
        // Must follow ShowCreation, which would otherwise overwrite this label with the one for
        // opening. The test is the same as in OnPrimaryButtonClicked, so the label agrees with
        // what a click does.
        if (MyHomeOwnerView.Of(creation.Id) is not null)
            PrimaryButton.SetLocalizeKey(CreationKinds.ShowKey);
    }

    private async Task ShowCreation(PGCDownloadingInfoBase creation, Func<CreationKind, string> header)
    {
        // Set before the preview is downloaded, so the primary button already works during that
        // wait.
        pgcInfo = creation;
        if (CreationKinds.Find(creation.Type) is { } kind)
        {
            Offer(PrimaryButton, kind.OpenKey);
            Header.SetLocalizeKey(header(kind));
        }

        // Takes the first resource of either type in list order. If there is none, or its download
        // gives null, the picture stays hidden and the rest of the card is unaffected.
        if (creation.ResourceUris?.FirstOrDefault(resource => resource.Type is "preview" or "snapshot") is { } preview &&
            await Services.UgcService!.GetUgcAsync(preview.Id, Lifetime) is { } bytes)
        {
            RevealPicture().Set(Texture.DecodeOfStranger(bytes, "Preview of a creation"), destroyOnClean: true);
        }
    }

    private void OnPrimaryButtonClicked()
    {
        // An owner view for this creation is preferred, and shows its comments in place. Otherwise
        // the kind opens the creation, which needs a known owner and a known kind; if either is
        // missing, the click just closes the card.
        if (MyHomeOwnerView.Of(pgcInfo?.Id) is { } panel)
            panel.OpenComments();
        else if (pgcInfo is { Owner: { } owner })
            CreationKinds.Find(pgcInfo.Type)?.Open(pgcInfo.Id, owner);
        Close();
    }
}

/*
 * Fills the gift popup with its pictures: box, lid, label and background come from the gift's
 * PopupData, the item inside from a snapshot. FindPictures must run first, since the other methods
 * use the containers it stores, and SetupPopupImages needs the gift's data and status. The item's
 * container becomes visible when its picture has loaded, when the box is opened without a tap, or
 * after the final box animation.
 */
using Engine.Drawing;
using Vyx2.Shops;
using Zephra.Assets;
using Zephra.Rewards;
using Zephra.UI;

namespace Vyx2.Rewards;

public abstract partial class OpenGiftPopupBase
{
    private const string Item = "3fe463e7-14d5-432f-b2ce-465d9d5ead70";
    private const string Background = "9c9c8d2d-530c-4edf-b4a1-412f07cf4ce7";
    private const string Rays = "fe7cd99c-52af-44a7-ab4c-fd0405bdd005";
    private const string Box = "ca283a74-b09b-4d8a-bad2-e1d8dab0ffdf";
    private const string Lid = "530bd47a-6cb6-48ef-80fa-8b0f7daaa9ab";
    private const string Label = "f9a0400d-7aed-47af-abe4-ca2abb505f23";
    private const string Tag = "93424ba2-96f7-4867-a585-802a4d5af9c0";
    private const string StringBehind = "1a4ec51c-abb7-427b-afcb-1d896506d749";
    private const string StringInFront = "6224c08f-aff8-44ca-a72f-84a15d9bdb8a";
    private const string ItemPicture = "bc70e0b0-861d-4698-a31c-308e3945a0fb";
    private const string SpinnerImage = "426edac5-5922-4cfa-b9ab-ddc25f5bb63e";

    private IAssetLoader<Texture>? spriteLoader;
    private ContainerUI? giftItemImageContainer;

    protected ImageUI? BackgroundImage { get; private set; }

    protected ContainerUI? RaysContainer { get; private set; }

    /// <summary>Loads the picture of the item that is in the box.</summary>
    protected void SetupGiftImage(string previewFileName, IReadOnlyList<Color>? colors)
    {
        // Releases the loader of an earlier call before its field is overwritten.
        spriteLoader?.Dispose();
        spriteLoader = SnapshotController.Load(previewFileName);
        spriteLoader.Completed += loaded => ShowGiftImage(loaded, colors);
    }

    /// <summary>Opens the box without a tap.</summary>
    protected async Task ShowGiftImageRightAway(CancellationToken token)
    {
        await App.Loop.Until(() => AnimatorIsInitialized, token);
        // Set before the trigger, so the animation starts with the final count.
        // DailyGiftPopupAnimBehaviour then raises it to BumpsBeforeOpening + 1 on entering and + 2
        // on leaving, which is enough to claim the gift.
        Animator!.SetInteger(TapCount, BumpsBeforeOpening);
        Animator.SetTrigger(BoxTap);
        giftItemImageContainer?.Visible = true;
    }

    protected void ShowGiftImageAfterFinalBoxAnimation()
    {
        // Exactly this count matches: lower and higher ones do nothing, nor does a missing
        // animator, since null equals no number.
        if (Animator?.GetInteger(TapCount) == BumpsBeforeOpening)
            giftItemImageContainer?.Visible = true;
    }

    private void FindPictures()
    {
        giftItemImageContainer = GetComponentById<ContainerUI>(Item);
        BackgroundImage = GetComponentById<ImageUI>(Background);
        RaysContainer = GetComponentById<ContainerUI>(Rays);
    }

    private void SetupPopupImages()
    {
        RaysContainer?.Visible = GiftStatus == TimeLimitedRewardsState.Active;
        if (GiftPickupItemData?.PopupData is not { } look)
            return;

        LoadPicture(Box, look.GiftBoxSprite);
        LoadPicture(Lid, look.GiftLidSprite);
        // An empty key means a gift without a label, whose tag and strings are then not loaded
        // either.
        if (look.GiftLabelSprite.Length > 0)
        {
            GetComponentById<ContainerUI>(Label)?.Visible = true;
            LoadPicture(Tag, look.GiftLabelSprite);
            LoadPicture(StringBehind, "img_gift_string_back");
            LoadPicture(StringInFront, "img_gift_string_front");
        }

        // An empty key keeps the layout's own background, colour included.
        if (look.BackgroundSprite.Length > 0)
        {
            BackgroundImage?.Image.Load(look.BackgroundSprite);
            BackgroundImage?.Image.Color = look.BackgroundColor;
        }
    }

    /// <summary>Loads a picture into an image, which stays hidden until then.</summary>
    private void LoadPicture(string imageId, string key)
    {
        if (key.Length == 0 || GetComponentById<ImageUI>(imageId) is not { } element)
            return;

        element.Visible = false;
        // Subscribed before loading starts, so that a picture which is ready at once is revealed
        // too. If Loaded is not raised, the image stays hidden.
        element.Image.Loaded += Reveal;
        element.Image.Load(key);

        void Reveal()
        {
            // Unsubscribes itself, so repeated loads into the same image do not pile up handlers.
            element.Image.Loaded -= Reveal;
            element.Visible = true;
        }
    }

    private void ShowGiftImage(IAssetLoader<Texture> loaded, IReadOnlyList<Color>? colors)
    {
        // On failure the method ends before the spinner is hidden or the item's picture is shown.
        if (loaded.Result is not { } texture)
        {
            Report.Error($"The picture of a gift did not load: {loaded.ErrorMessage}");
            return;
        }

        if (GetComponentById<ImageRawUI>(ItemPicture) is not { } giftImage)
            return;

        giftItemImageContainer?.Visible = true;
        giftImage.Visible = true;
        GetComponentById<SpinnerUI>(SpinnerImage)?.Visible = false;
        // Reuses the controller if the image already has one, so a second picture does not add
        // another.
        var snapshot = giftImage.Image.GetOrAdd<SnapshotController>();
        snapshot.NeedToUpdate();
        snapshot.UpdateSnapshotImages(texture);
        snapshot.UpdateSnapshotColors(colors, useMask: false);
    }
}

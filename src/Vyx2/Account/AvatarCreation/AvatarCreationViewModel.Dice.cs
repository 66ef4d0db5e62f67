/*
 * Dresses avatars at random, either the chosen one or the boy or the girl alone.
 * InitializeAvatarRandomizer has to supply both randomizers first; until then the three flags are
 * false and the commands cannot run. A click clears the flag behind its command and starts the
 * randomizer, and the renderer's AllItemsEquippedAndReady event sets the flag again. LeaveStands
 * ends those subscriptions on disposal.
 */
using Vyx2.Avatars;
using Zephra.UI;

namespace Vyx2.Account;

// Each dice is disabled from a click until its avatar wears the new outfit.
public sealed partial class AvatarCreationViewModel
{
    private GenderedAvatarRandomizer? boyRandomizer;
    private GenderedAvatarRandomizer? girlRandomizer;

    public bool AvatarItemsUpdated { get; private set => SetField(ref field, value); }

    public bool BoyAvatarItemsLoaded { get; private set => SetField(ref field, value); }

    public bool GirlAvatarItemsLoaded { get; private set => SetField(ref field, value); }

    public ICommand RandomizeAvatarCommand { get; }

    public ICommand RandomizePreMadeBoyCommand { get; }

    public ICommand RandomizePreMadeGirlCommand { get; }

    /// <summary>
    /// Every gender but the boy's, null included, gives the girl's randomizer.
    /// </summary>
    private GenderedAvatarRandomizer? SelectedRandomizer => SelectedGender == AvatarContentConstants.GenderBoy ? boyRandomizer : girlRandomizer;

    public void InitializeAvatarRandomizer(GenderedAvatarRandomizer boyAvatarRandomizer, GenderedAvatarRandomizer girlAvatarRandomizer, AvatarController controller)
    {
        boyRandomizer = boyAvatarRandomizer;
        girlRandomizer = girlAvatarRandomizer;
        avatarController = controller;
        BoyAvatarItemsLoaded = GirlAvatarItemsLoaded = AvatarItemsUpdated = true;
        RendererOf(boyRandomizer).AllItemsEquippedAndReady += OnBoyDressed;
        RendererOf(girlRandomizer).AllItemsEquippedAndReady += OnGirlDressed;
    }

    private static SkeletalAvatarRenderer RendererOf(GenderedAvatarRandomizer randomizer) => randomizer.AvatarSelector.GetCurrentAvatarRenderer();

    private void LeaveStands()
    {
        // Disposal can come before InitializeAvatarRandomizer, and then nothing was subscribed.
        if (boyRandomizer is null || girlRandomizer is null)
            return;

        RendererOf(boyRandomizer).AllItemsEquippedAndReady -= OnBoyDressed;
        RendererOf(girlRandomizer).AllItemsEquippedAndReady -= OnGirlDressed;
    }

    private void OnBoyDressed(object? sender, EventArgs e)
    {
        BoyAvatarItemsLoaded = true;
        // Only the chosen avatar may turn this flag on: if the girl is chosen, the boy's event
        // leaves it as it was.
        AvatarItemsUpdated |= SelectedRandomizer == boyRandomizer;
    }

    private void OnGirlDressed(object? sender, EventArgs e)
    {
        GirlAvatarItemsLoaded = true;
        AvatarItemsUpdated |= SelectedRandomizer == girlRandomizer;
    }

    private void RandomizeAvatar()
    {
        if (SelectedRandomizer is not { } randomizer)
            return;

        AvatarItemsUpdated = false;
        // Once LoopedAll is set, outfits come from shop items instead of the ready-made selection,
        // and the shop is cleared first.
        if (randomizer.LoopedAll)
        {
            AvatarCreationShop.CleanupShopRelated();
            AvatarPreviewFocusCameraHelper.CameraFocus(AvatarPreviewFocusCameraHelper.FocusOnSkinColorId);
            randomizer.RandomizeAvatarFromShopItems();
            return;
        }

        randomizer.RandomizeAvatarFromPreMadeSelection();
        // Raises GenderSelected again for the same gender, so that its receiver puts the new
        // outfit into the preview and the shop is set up anew.
        SelectGender(SelectedGender!);
    }

    private void RandomizePreMadeBoyAvatar()
    {
        BoyAvatarItemsLoaded = false;
        boyRandomizer?.RandomizeAvatarFromPreMadeSelection();
    }

    private void RandomizePreMadeGirlAvatar()
    {
        GirlAvatarItemsLoaded = false;
        girlRandomizer?.RandomizeAvatarFromPreMadeSelection();
    }
}

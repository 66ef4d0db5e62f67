namespace Vyx2.Avatars;

/// <summary>A preview that repairs avatars whose skin colour the player does not own, by giving him the same colour.</summary>
public class SkinColorBackupPreview : SkeletalAvatarPreview
{
    protected override void OnAwake()
    {
        base.OnAwake();
        InitDone += (_, _) => RepairSkin().Detach("The avatar's skin colour could not be repaired");
    }

    private async Task RepairSkin()
    {
        var repaired = OriginalOutfit.Clone();
        if (!await SkinColorFixer.FixSkinColor(repaired, CancellationToken.None) || !this.IsAlive())
            return;

        if (VyxAvatarModel.Active is { } shown && shown.SkinColorItem == OriginalOutfit.SkinColorItem)
            shown.SkinColorItem = repaired.SkinColorItem;
        OriginalOutfit.SkinColorItem = repaired.SkinColorItem;

        // Do not save now if the player has tried on other items meanwhile, because they may not be his.
        if (HasInventoryItemsChanged())
            return;

        await Controllers.Get<AvatarSavingController>().SaveAvatarFromPreview(this);
        if (this.IsAlive())
            ResumeAnimations();
    }
}

namespace Vyx2.Avatars;

/// <summary>A preview that gives a player who wears a skin colour without owning it the one that looks the same.</summary>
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

        // What the player has tried on meanwhile is not his to keep.
        if (HasInventoryItemsChanged())
            return;

        await Controllers.Get<AvatarSavingController>().SaveAvatarFromPreview(this);
        if (this.IsAlive())
            ResumeAnimations();
    }
}

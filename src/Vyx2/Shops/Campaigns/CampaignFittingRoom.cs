using Vyx2.Avatars;

namespace Vyx2.Shops;

/// <summary>Shows the player's avatar in the items of a campaign. The avatar is a copy and is never saved.</summary>
public sealed class CampaignFittingRoom : Component
{
    /// <summary>The player's avatar without campaign items. Null until it has loaded; never modified.</summary>
    private VyxAvatarModel? ownAvatar;
    private IReadOnlyList<VYXItemRelation> campaignItems = [];

    public VYX2AvatarPreview AvatarPreview { get; set; } = null!;

    public CampaignPets Pets { get; set; } = null!;

    /// <summary>Returns a copy of the avatar in the campaign's items. Trousers and shoes stay if the campaign has none.</summary>
    public static VyxAvatarModel InCampaignItems(VyxAvatarModel own, IEnumerable<VYXItemRelation> items)
    {
        var model = own.Clone();
        List<VyxAvatarItemRelation> ownItems = [.. own.GetAllItems().OfType<VyxAvatarItemRelation>()];
        model.RemoveItems(ownItems.Where(item => !item.AvatarMustWearThisType));
        foreach (var item in items.OfType<VyxAvatarItemRelation>())
            model.AddItem(item);
        foreach (var type in new[] { "bottom", "shoe" })
        {
            if (model.GetItemByType(type) is null)
                model.AddItem(ownItems.LastOrDefault(item => item.HasType(type) && !item.HasType("top")));
        }

        return model;
    }

    public void Dress(IReadOnlyList<VYXItemRelation> items)
    {
        campaignItems = items;
        if (ownAvatar is not null)
            AvatarPreview.AvatarModel = InCampaignItems(ownAvatar, items);
    }

    /// <summary>Puts an item on the avatar or takes it off. Hair and face parts cannot be missing, so the player's own replace them.</summary>
    public void Toggle(VyxAvatarItemRelation item, bool isOn)
    {
        if (ownAvatar is null || AvatarPreview.AvatarModel is not { } model)
            return;

        if (isOn)
            model.AddItem(item);
        else if (model.GetAllItems().FindLast(worn => worn.ItemId == item.ItemId) is not { } worn)
            return;
        else if (worn.HasAnyType(AvatarContentConstants.UnremovableProperties))
            model.AddItem(ownAvatar.GetItemByTypes(worn.Types));
        else
            model.RemoveItem(worn);
    }

    protected override void OnStarted() => PrepareAvatar().Detach("The campaign wardrobe has no avatar");

    private async Task PrepareAvatar()
    {
        var lifetime = Lifetime;
        ownAvatar = await AvatarPreview.GetLoggedInAvatarModel(lifetime);
        lifetime.ThrowIfCancellationRequested();
        Dress(campaignItems);
    }
}

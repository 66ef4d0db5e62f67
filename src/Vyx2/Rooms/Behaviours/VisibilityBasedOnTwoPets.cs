using Vyx2.Shops;
using Zephra.Shops;

namespace Vyx2.Rooms;

/// <summary>Shows its object only if the campaign's package contains two or more pets, or only if it contains fewer.</summary>
public sealed class VisibilityBasedOnTwoPets : Component
{
    public bool HideOn2Pets { get; set; }

    protected override void OnStarted() => Check().Detach("The pets of the campaign could not be counted");

    private async Task Check()
    {
        var topUps = await ServiceLocator.GetInstance<IPaymentsController>().GetTopUps(Lifetime);
        if (topUps.Find(package => package.Id == PackageId.TOP_UP_DIAMOND) is { } campaign)
            SceneObject.OrNull()?.SetActive(campaign.GetPetPreviewNames().Count() > 1 != HideOn2Pets);
    }
}

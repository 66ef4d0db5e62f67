/*
 * Loads a pet model from the campaign and places it on this component. On start, SetUp gets the
 * payments controller, searches the diamond packages for pet names and hands one to LoadPet.
 * LoadPet replaces the pet that is there and keeps the loader, which is disposed when the
 * component is removed.
 */
using System.Numerics;
using Vyx2.Rooms;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Shows an animated pet of the campaign on its stand.</summary>
public sealed class PetCampaignMannequin : Component
{
    private const double SecondsBeforeRetry = 1;

    private BlindPropLoader? loader;
    private SceneObject? petPreview;
    private bool isPetLoaded;

    /// <summary>Whether the stand is for the campaign's second pet. If the campaign has only one pet, the stand stays empty.</summary>
    public bool IsSecondPet { get; set; }

    public async Task LoadPet(string petPreviewName, bool forceLoad, CancellationToken ct)
    {
        if (isPetLoaded && !forceLoad)
            return;

        // Leaves before the old pet is removed, so an empty name does not clear the stand.
        if (petPreviewName.Length == 0)
        {
            Log.Warning("Pet hasn't been added to the campaign yet");
            return;
        }

        loader?.Dispose();
        petPreview.OrNull()?.Destroy();
        // Set before the wait, so that a call without force during the load returns at once
        // instead of starting a second one.
        isPetLoaded = true;
        loader = new BlindPropLoader(petPreviewName);
        if (!await loader.Load(ct))
        {
            loader.Dispose();
            // Cleared so that a later removal or load does not dispose the same loader again.
            loader = null;
            return;
        }

        petPreview = loader.AssetLoaded!;
        petPreview.SetLayer(App.Layers.Number("Default"), includeChildren: true);
        petPreview.Transform.SetParent(Transform, keepWorldPlacement: false);
        petPreview.Transform.LocalPosition = Vector3.Zero;
    }

    protected override void OnStarted() => SetUp(Lifetime).Detach("The pet of the campaign did not come");

    protected override void OnRemoved() => loader?.Dispose();

    private static async Task<IPaymentsController> GetPaymentsController(CancellationToken ct)
    {
        if (ServiceLocator.Find<IPaymentsController>() is { } payments)
            return payments;

        // The controller may not be registered yet when the room starts, so it is looked up a
        // second time after a pause.
        await App.Loop.Seconds(SecondsBeforeRetry, ct);
        return ServiceLocator.GetInstance<IPaymentsController>();
    }

    private async Task SetUp(CancellationToken ct)
    {
        var payments = await GetPaymentsController(ct);
        var campaigns = (await payments.GetTopUps(ct)).Where(package => package.Id == PackageId.TOP_UP_DIAMOND);
        // The first package with any pets decides, even if it lacks the wanted one. With the
        // single name "cat", the second stand asks for index 1, gets null and stays empty.
        if (campaigns.Select(campaign => campaign.GetPetPreviewNames().ToList()).FirstOrDefault(pets => pets.Count > 0) is { } names
            && names.ElementAtOrDefault(IsSecondPet ? 1 : 0) is { } name)
            await LoadPet(name, forceLoad: true, ct);
    }
}

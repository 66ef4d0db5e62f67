/*
 * Loads pet models one after another, places them in a row and animates them as a group. Show
 * starts a load and Clean undoes everything a former one created, so the two lists, the token and
 * the walk belong to one set of pets at a time. WalkOutOrBackIn builds a single timed sequence for
 * the whole group and flips AreVisible at its end.
 */
using System.Numerics;
using Engine.Skeletons;
using Engine.Tweens;
using Vyx2.Avatars;
using Vyx2.Rooms;

namespace Vyx2.Shops;

/// <summary>The pets of a campaign, which stand beside the avatar. They walk out of the picture and back in when the player clicks.</summary>
public sealed class CampaignPets : Component
{
    /// <summary>
    /// Distance between neighbours: the pets stand at 0, -1.2, -2.4 and so on.
    /// </summary>
    private const float SecondPetXOffset = -1.2f;
    private const float OutOfSightX = -3f;
    private const float PeekingX = -1.4f;

    /// <summary>
    /// The index decides a pet's place. Only loaded pets are added, so a failed load leaves no gap.
    /// </summary>
    private readonly List<(SceneObject Body, VYXItemRelation Item)> pets = [];
    private readonly List<PropLoader> loaders = [];
    private IReadOnlyList<VYXItemRelation>? wanted;
    private CancellationTokenSource? loading;
    private Sequence? walk;

    public bool AreVisible { get; private set; } = true;

    public bool AreWalking => walk is { IsActive: true };

    /// <summary>Replaces the pets that are shown.</summary>
    public void Show(IReadOnlyList<VYXItemRelation> items)
    {
        // Compares references: the same list object is ignored, while a new list with equal items
        // loads again.
        if (items == wanted)
            return;

        Clean();
        wanted = items;
        Load(items, (loading = new CancellationTokenSource()).Token).Detach("The pets of the campaign did not come");
    }

    /// <summary>
    /// Matches by asset, so another copy of the item also finds its pet. If none is found, the
    /// default tuple has a null Body and nothing happens; Place colours a pet that arrives later.
    /// </summary>
    public void Recolor(VYXItemRelation item) => pets.Find(pet => pet.Item.Asset == item.Asset).Body?.Get<SkeletalPetRenderer>()?.SetColors(item.Colors);

    /// <summary>Makes the pets walk out of the picture, or back in. Does nothing while they are walking.</summary>
    public void WalkOutOrBackIn()
    {
        if (AreWalking || pets is [])
            return;

        walk = new Sequence();
        foreach (var (index, (body, _)) in pets.Index())
        {
            if (AreVisible)
                AddWalk(body, OutOfSightX, start: 0.2f, seconds: 3f, turn: 180f);
            else
                AddWayBack(body, index * SecondPetXOffset);
        }

        // During the walk, AreVisible still tells where the pets started.
        walk.OnComplete(() => AreVisible = !AreVisible);
    }

    protected override void OnRemoved() => Clean();

    private static void Play(SceneObject pet, string animation) => pet.GetInChildren<SkeletonAnimator>()!.Tracks.SetAnimation(0, animation, loop: true);

    /// <summary>
    /// The pet walks to the edge in seconds 0 to 2, idles there until second 3, and reaches its
    /// place at second 5.
    /// </summary>
    private void AddWayBack(SceneObject pet, float place)
    {
        AddWalk(pet, PeekingX, start: 0f, seconds: 2f, turn: 180f);
        AddWalk(pet, place, start: 3f, seconds: 2f, turn: 0f);
    }

    /// <summary>
    /// The turn is applied when the leg ends, so it sets the direction in which the pet faces
    /// during the next one.
    /// </summary>
    private void AddWalk(SceneObject pet, float x, float start, float seconds, float turn) => walk!
        .InsertCallback(start, () => Play(pet, "walk"))
        .Insert(start, pet.Transform.TweenLocalX(x, seconds).SetEase(Ease.Linear))
        .InsertCallback(start + seconds, () =>
        {
            Play(pet, "idle");
            pet.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(turn));
        });

    private async Task Load(IReadOnlyList<VYXItemRelation> items, CancellationToken token)
    {
        foreach (var item in items)
        {
            var loader = new BlindPropLoader(item.Asset ?? "");
            // Listed before the wait, so that Clean can dispose a loader that is unfinished or has
            // failed.
            loaders.Add(loader);
            if (await loader.Load(token))
                Place(loader.AssetLoaded!, item);
        }
    }

    private void Place(SceneObject pet, VYXItemRelation item)
    {
        pet.Name = item.Asset!;
        pet.SetLayer(SceneObject.Layer, includeChildren: true);
        pet.Transform.SetParent(Transform, keepWorldPlacement: false);
        // Count is read before the pet is added, so the first one is shifted by 0 and the second
        // by -1.2.
        pet.Transform.LocalPosition += new Vector3(pets.Count * SecondPetXOffset, 0f, 0f);
        pets.Add((pet, item));
        Play(pet, "idle");
        // Recolor searches the pets list, so it must follow the Add.
        Recolor(item);
    }

    /// <summary>
    /// Stops the load and the walk before it destroys the bodies that they work on. AreVisible
    /// returns to true because new pets start in their places.
    /// </summary>
    private void Clean()
    {
        loading?.Cancel();
        walk?.Kill();
        pets.ForEach(pet => pet.Body.OrNull()?.Destroy());
        pets.Clear();
        loaders.ForEach(loader => loader.Dispose());
        loaders.Clear();
        AreVisible = true;
    }
}

namespace Vyx2.Creations;

public sealed class MoodTrackModel : StaticTrackModel<AvatarMoodModel>
{
    public MoodTrackModel() => Value = new AvatarMoodModel { Name = DefaultMood };

    public const string DefaultMood = "default";

    /// <summary>Resets the mood to the default. Clips share the mood's object, so this affects all of them.</summary>
    public void Reset()
    {
        Value.ItemRelation = null;
        Value.Name = DefaultMood;
        Value.ShopListingId = "";
        Value.InventoryId = "";
    }

    public override void ShowStartIn(UGCElementModel element) => (element as AvatarElementModel)?.Mood = Value;
}

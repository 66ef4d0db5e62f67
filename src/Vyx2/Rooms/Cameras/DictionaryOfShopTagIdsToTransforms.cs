namespace Vyx2.Rooms;

/// <summary>A map that a scene can hold: each tag with the object at the same place in the other list.</summary>
[Authored]
public sealed class DictionaryOfShopTagIdsToTransforms
{
    public int[] Keys { get; set; } = [];

    public Transform[] Values { get; set; } = [];

    public Transform? Find(int tagId) => Values.ElementAtOrDefault(Array.IndexOf(Keys, tagId));
}

namespace Vyx2.Rooms;

/// <summary>A map that a scene can hold: each tag with the object at the same place in the other list.</summary>
[Authored]
public sealed class DictionaryOfShopTagIdsToTransforms
{
    public string[] TagIds { get; set; } = [];

    public Transform[] Values { get; set; } = [];

    public Transform? Find(string tagId) => Values.ElementAtOrDefault(Array.IndexOf(TagIds, tagId));
}

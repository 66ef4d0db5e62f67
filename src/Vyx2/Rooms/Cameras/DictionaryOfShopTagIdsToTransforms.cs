namespace Vyx2.Rooms;

/// <summary>A dictionary that a scene file can store as two lists: each tag belongs to the object with the same index.</summary>
[Authored]
public sealed class DictionaryOfShopTagIdsToTransforms
{
    public string[] TagIds { get; set; } = [];

    public Transform[] Values { get; set; } = [];

    public Transform? Find(string tagId) => Values.ElementAtOrDefault(Array.IndexOf(TagIds, tagId));
}

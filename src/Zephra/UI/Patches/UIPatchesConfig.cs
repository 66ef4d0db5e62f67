namespace Zephra.UI;

/// <summary>A file that lists the patches of many screens.</summary>
public sealed class UIPatchesConfig
{
    private readonly Dictionary<string, Patch> patchesById = [];

    /// <summary>The patches by the id of their screen.</summary>
    public Dictionary<string, Patch> Patches { get; } = [];

    public Patch? Get(string? loadableId) => string.IsNullOrEmpty(loadableId) ? null : Patches.GetValueOrDefault(loadableId);

    public Patch? GetPatch(string patchId) => patchesById.GetValueOrDefault(patchId);

    /// <summary>Replaces the patches read before, unless the file has no list. If a screen is listed twice, the later entry counts.</summary>
    internal void Read(string text)
    {
        if (JsonText.ReadObject(text).GetObject("patches") is not List<object?> entries)
            return;

        Patches.Clear();
        patchesById.Clear();
        foreach (var data in entries.OfType<Dictionary<string, object?>>())
        {
            var loadableId = data.GetString("loadable-id", "");
            if (loadableId is null)
                continue;

            if (Patches.TryGetValue(loadableId, out var patch))
            {
                patch.Parse(data);
                continue;
            }

            Patches[loadableId] = patch = new Patch();
            patch.Parse(data);
            patchesById.TryAdd(patch.Id, patch);
        }
    }
}

using System.Diagnostics.CodeAnalysis;

namespace Zephra.Net;

/// <summary>The publisher's games by their ids.</summary>
public sealed class GamesMetadata : DataModelBase
{
    public IReadOnlyDictionary<string, GameMetadata> Entries { get; private set; } = new Dictionary<string, GameMetadata>();

    /// <summary>Replaces the games with the list in the metadata service's answer; an empty answer changes nothing.</summary>
    public void FromString(string? value)
    {
        if (string.IsNullOrEmpty(value))
            return;

        var result = FieldJson.Read<MetaDataResult>("{\"Items\":" + value + "}");
        Entries = result.Items.Select(GameMetadata.FromDataObject).ToDictionary(game => game.Id);
    }

    public GameMetadata? Get(string gameId) => Entries.GetValueOrDefault(gameId);

    public bool TryGet(string gameId, [NotNullWhen(true)] out GameMetadata? metadata) => Entries.TryGetValue(gameId, out metadata);
}

using System.Diagnostics.CodeAnalysis;

namespace Zephra.Assets;

/// <summary>Texts that are only fetched when a feature needs them.</summary>
public interface IOnDemandLocalizationManager<in T>
    where T : struct, Enum
{
    void RegisterProvider(T source, ILocalizationDataProvider provider);

    /// <summary>Loads the texts of a source. Also ends without an error if the backend has none.</summary>
    Task LoadData(T source, CancellationToken cancellationToken);

    /// <summary>Whether the backend has given the source's texts.</summary>
    bool HasData(T source);

    bool TryGetValue(T source, string key, [NotNullWhen(true)] out string? value);
}

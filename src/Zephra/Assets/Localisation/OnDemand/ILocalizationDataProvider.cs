namespace Zephra.Assets;

/// <summary>Fetches the texts of one source.</summary>
public interface ILocalizationDataProvider
{
    /// <summary>Gives the language file, or null if the backend has none.</summary>
    Task<byte[]?> GetData(string language, CancellationToken cancellationToken);
}

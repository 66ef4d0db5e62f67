namespace Zephra.Shops;

/// <summary>Marks the settings that a shop's configuration passes to an <see cref="IDataProvider"/>.</summary>
public interface IProviderSettings;

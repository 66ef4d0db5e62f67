namespace Zephra.Shops;

/// <summary>What a shop's configuration tells an <see cref="IDataProvider"/>.</summary>
public interface IProviderSettings;

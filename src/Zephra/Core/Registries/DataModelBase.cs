namespace Zephra.Core;

/// <summary>State that many features share, found in <see cref="DataModels"/>.</summary>
public abstract class DataModelBase : LoadableBase;

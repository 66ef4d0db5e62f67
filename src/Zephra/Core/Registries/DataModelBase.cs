namespace Zephra.Core;

/// <summary>State that several features share. <see cref="DataModels"/> holds all such models.</summary>
public abstract class DataModelBase : LoadableBase;

namespace Zephra.Shops;

/// <summary>Makes the objects in which shops and inventories show what the backend sends.</summary>
public interface IManagedContentFactory;

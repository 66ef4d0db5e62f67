namespace Zephra.Creations;

/// <summary>Has a class of its own so that lists can choose another renderer for it.</summary>
public sealed class ImageButtonUGCItemListModel(UGCItemGraphData itemData) : UGCItemListModel(itemData);

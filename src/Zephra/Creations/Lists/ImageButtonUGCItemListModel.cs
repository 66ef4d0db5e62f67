namespace Zephra.Creations;

/// <summary>A class of its own, so that lists can give it a renderer of its own.</summary>
public sealed class ImageButtonUGCItemListModel(UGCItemGraphData itemData) : UGCItemListModel(itemData);

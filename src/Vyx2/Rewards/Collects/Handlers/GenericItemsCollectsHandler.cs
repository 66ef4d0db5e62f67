using Zephra.Rewards;

namespace Vyx2.Rewards;

/// <summary>Shows the items that wait for one reason. Without a reason it can only claim, for a popup that names the reason itself.</summary>
/// <param name="prefixCollectKey">The reason or its first part.</param>
/// <param name="titleLocalKey">The text key of the headline.</param>
public sealed class GenericItemsCollectsHandler(string? prefixCollectKey = null, string titleLocalKey = "") : CollectsHandler("")
{
    private string? postfixCollectKey;

    public void SetCollectPrefixKey(string? prefixKey) => prefixCollectKey = prefixKey;

    public void SetCollectPostfixKey(string? postfixKey) => postfixCollectKey = postfixKey;

    public void SetTitleLocalKey(string localKey) => titleLocalKey = localKey;

    public override void GetCollects(bool forceUpdate) => RequestItemCollects(forceUpdate);

    public override string? GetCollectsKey()
    {
        if (!string.IsNullOrEmpty(prefixCollectKey))
            return prefixCollectKey + postfixCollectKey;

        Report.Error("Trying to Collect Item without setting its prefixKey");
        return null;
    }

    protected override void ItemCollectsReceived(List<IItemCollect> collects)
    {
        var items = FirstDelivery(collects);
        items.ForEach(static item => item.ItemTemplateLookupId = item.ItemTemplateLookupId?.Trim());
        OpenItemPopup(items, titleLocalKey);
    }
}

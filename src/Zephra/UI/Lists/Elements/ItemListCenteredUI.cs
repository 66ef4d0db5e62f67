namespace Zephra.UI;

/// <summary>A list that is centred in its view while it is shorter than the view.</summary>
[UIBaseSetup(Element = TypeName, Owner = ZephraElement)]
public sealed class ItemListCenteredUI : ItemListUI
{
    public new const string TypeName = "item-list-centered";

    public override string GetTypeName() => TypeName;

    public new ItemListCentered? GetItemList() => (ItemListCentered?)itemList;

    protected override ItemList CreateItemList() => new ItemListCentered();
}

using Engine.Text;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>A badge that says how many of a thing the player owns. It hides for things that are not counted.</summary>
public sealed class NotificationCounter : Component
{
    [Authored]
    private TextGraphic CounterTextField { get; set; } = null!;

    public void SetAmountFromItemRelation(ItemRelation item)
    {
        var count = item.InventoryRelation?.Count;
        SceneObject.SetActive(count is not null);
        if (count is not null)
            CounterTextField.Text = count.ToString()!;
    }
}

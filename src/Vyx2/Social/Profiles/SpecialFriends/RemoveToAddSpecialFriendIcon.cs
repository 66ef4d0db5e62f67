using Engine.UI;
using Vyx2.UI;

namespace Vyx2.Social;

/// <summary>The icon of a best friend. It can be selected to give up that friendship in favour of a new one.</summary>
public sealed class RemoveToAddSpecialFriendIcon : SpecialFriendIconBase
{
    public SceneObject ShowIfHighlighted { get; set; } = null!;

    public Button SelectorButton { get; set; } = null!;

    public Toggle Toggle { get; set; } = null!;

    protected override void OnAwake()
    {
        SelectorButton.Setup(() => Toggle.IsOn = !Toggle.IsOn && Relationship is not null);
        Toggle.Changed.Add(ShowIfHighlighted.SetActive);
        ShowIfHighlighted.SetActive(Toggle.IsOn);
    }
}

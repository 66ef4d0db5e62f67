using Engine.UI;
using Vyx2.UI;

namespace Vyx2.Social;

/// <summary>A best friend who can be chosen to make room for a new one.</summary>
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

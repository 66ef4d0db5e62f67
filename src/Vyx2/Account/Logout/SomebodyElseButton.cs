using Vyx2.UI;
using Zephra.UI;

namespace Vyx2.Account;

/// <summary>Leads from an editor, which has no settings, to the list of players. The unsaved work waits for its maker.</summary>
public sealed class SomebodyElseButton : UILoadable
{
    private const string Button = "somebody-else";

    public static void PutInto(RectTransform place) =>
        UIUtility.AddInPlaceholder(Managers.UIManager.Open<SomebodyElseButton>(nameof(UIConfig.FixedLayers.Back)).GetRectTransform(), place);

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "somebody_else_button";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        this.OnClick(Button, static () => EventBus.Instance.Publish(new VYX2UserEvent(VYX2UserEventType.LET_SOMEBODY_ELSE_PLAY)));
    }
}

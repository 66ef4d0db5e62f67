using Vyx2.Shops;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>What a prop opens as a stand. Stands share their booths and shelves, which are layouts inside theirs.</summary>
public abstract class StandScreen(string layoutId) : UILoadable
{
    /// <summary>Looks into the layouts inside this one too.</summary>
    internal static T? FindPart<T>(UIBase parent, string name)
        where T : UIBase => parent.GetAllInChildren<T>(includeInactive: true).Find(part => part.Name == name);

    protected override void OnAwake()
    {
        base.OnAwake();
        Managers.UIManager.CloseAll(GetType(), keepPersistent: false);
        ResourceId = layoutId;
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        GetComponentByName<ButtonUI>("Close stand")!.Clicked += Close;
    }

    /// <summary>A part may bring parts of its own.</summary>
    protected async Task UntilPartsHaveLoaded(CancellationToken token)
    {
        while (this.GetAllInChildren<UILoadable>(includeInactive: true).Find(part => !part.IsLoaded()) is { } part)
            await ShopUtility.UntilLoaded(part, token);
    }
}

using Vyx2.Shops;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>Base class for the screens of stands in rooms. Booths and shelves are separate layouts that all stands share.</summary>
public abstract class StandScreen(string layoutId) : UILoadable
{
    /// <summary>Finds a part by its name, also inside nested layouts.</summary>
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

    /// <summary>Waits until all nested layouts have loaded, including those that are nested in them.</summary>
    protected async Task UntilPartsHaveLoaded(CancellationToken token)
    {
        while (this.GetAllInChildren<UILoadable>(includeInactive: true).Find(part => !part.IsLoaded()) is { } part)
            await ShopUtility.UntilLoaded(part, token);
    }
}

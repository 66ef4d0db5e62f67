using Vyx2.Creations;

namespace Vyx2.Shops;

/// <summary>The panel of the selected element, as the shop beside the page knows it.</summary>
public interface IArtbookItemPanel
{
    /// <summary>What kind of element the panel shows.</summary>
    UGCElementType TargetUgcType { get; }

    /// <summary>Whether the player is a member.</summary>
    bool UserIsVIP { get; }

    /// <summary>Null hides it.</summary>
    void Show(UGCElement? element);

    void Refresh();

    void CloseColorPicker();
}

using Zephra.UI;

namespace Zephra.Creations;

/// <summary>The player wants to look at one creation of a list.</summary>
public sealed class UgcViewerOpenEvent(int index, IBrowserDataHandle handle) : EventBase
{
    public int Index { get; } = index;

    public IBrowserDataHandle Handle { get; } = handle;
}

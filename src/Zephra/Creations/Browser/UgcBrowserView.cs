using Zephra.UI;

namespace Zephra.Creations;

/// <summary>What players have made.</summary>
public sealed class UgcBrowserView : BrowserViewBase<BrowserViewModelBase>;

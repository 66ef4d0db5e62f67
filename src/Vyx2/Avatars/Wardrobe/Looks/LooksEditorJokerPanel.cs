using Vyx2.Shops;

namespace Vyx2.Avatars;

/// <summary>The panel of the item that is selected in a look.</summary>
public sealed class LooksEditorJokerPanel : JokerPanelView;

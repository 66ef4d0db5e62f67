using Zephra.UI;

namespace Zephra.Social;

public sealed class FriendsBrowserView : BrowserViewBase<BrowserViewModelBase>;

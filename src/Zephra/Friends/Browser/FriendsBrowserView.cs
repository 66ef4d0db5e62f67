/*
 * Binds the generic browser view to BrowserViewModelBase and adds nothing more.
 */
using Zephra.Browser;

namespace Zephra.Friends;

public sealed class FriendsBrowserView : BrowserViewBase<BrowserViewModelBase>;

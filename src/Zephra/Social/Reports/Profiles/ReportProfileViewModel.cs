using Zephra.UI;

namespace Zephra.Social;

public sealed class ReportProfileViewModel : ViewModel
{
    public IProfile? Profile { get; private set; }

    public ReportProfileViewModel WithContext(IProfile profile)
    {
        Profile = profile;
        return this;
    }
}

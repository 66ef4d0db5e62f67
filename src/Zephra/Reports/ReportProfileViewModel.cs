/*
 * Carries the profile to be reported, which is null until WithContext has been called.
 */
using Zephra.Profiles;
using Zephra.Views;

namespace Zephra.Reports;

public sealed class ReportProfileViewModel : ViewModel
{
    public IProfile? Profile { get; private set; }

    public ReportProfileViewModel WithContext(IProfile profile)
    {
        Profile = profile;
        return this;
    }
}

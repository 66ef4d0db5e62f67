/*
 * Collects the player's choices and turns them into one report. Screens set the category and the
 * reason, and the report view listens to both to open the next screen. Setting a reason also
 * resets the wishes, and a reason more severe than Harmful skips the remaining screens. Submit
 * tracks the choices, lets the derived class send its data and closes the model. WithContext
 * should run first, because it sets the profile that goes into the report.
 */
using Zephra.Analytics;
using Zephra.UI;
using static Zephra.Analytics.QuillfenPathConstants;

namespace Zephra.Social;

/// <summary>The state of a report, shared by all of its screens: the category, the reason and the actions that the player wants.</summary>
public abstract class ReportViewModel : ViewModel
{
    private readonly Dictionary<ReportCategory, string> categoryLocations = new()
    {
        [ReportCategory.Inappropriate] = STEP_REPORT_SOMETHING_HARMFUL,
        [ReportCategory.Worried] = STEP_REPORT_I_AM_WORRIED,
    };

    /// <summary>
    /// A reason without an entry can be chosen, but is not tracked.
    /// </summary>
    private readonly Dictionary<ReportReason, string> reasonLocations = new()
    {
        [ReportReason.Dislike] = STEP_REPORT_I_DONT_LIKE_IT,
        [ReportReason.Bullying] = STEP_REPORT_BULLYING,
        [ReportReason.Cheats] = STEP_REPORT_CHEATS,
        [ReportReason.PasswordSharing] = STEP_REPORT_PASSWORD_SHARING,
        [ReportReason.SexualBehavior] = STEP_REPORT_SEXUAL_CONTENT,
        [ReportReason.SharingPersonalInfo] = STEP_REPORT_REQUEST_PERSONAL_INFO,
        [ReportReason.SharingAccounts] = STEP_REPORT_SHARING_ACCOUNTS,
        [ReportReason.EndangeredChild] = STEP_REPORT_ENDANGERED_CHILD,
        [ReportReason.SelfHarm] = STEP_REPORT_SELF_HARM,
        [ReportReason.StolenAccount] = STEP_REPORT_STOLEN_ACCOUNT,
        [ReportReason.Other] = STEP_REPORT_OTHER,
    };

    private ReportReason reason = ReportReason.Default;

    protected ReportViewModel(IReportController reportController, IAnalyticsPathManager pathManager)
    {
        (ReportController, PathManager) = (reportController, pathManager);
        // This reads Path before the body of a derived constructor has run, so an override must
        // not depend on anything set there.
        Track(STEP_REPORT_START_PAGE);
    }

    public IReportController ReportController { get; }

    public IAnalyticsPathManager PathManager { get; }

    public IProfile? Profile { get; private set; }

    public string ProfileName { get; set => SetField(ref field, value); } = "";

    public ReportCategory Category
    {
        get;
        set
        {
            // Only a real change to a category with an entry is tracked; None has no entry.
            if (SetField(ref field, value) && categoryLocations.TryGetValue(value, out var location))
                Track(location);
        }
    }

    /// <summary>The reason for the report. Setting a dangerous one sends the report at once.</summary>
    public ReportReason Reason
    {
        get => reason;
        set => SetReason(value);
    }

    public bool IsFriend { get; set => SetField(ref field, value); }

    public bool WantToReport { get; set => SetField(ref field, value); }

    public bool WantToBlock { get; set => SetField(ref field, value); }

    public bool WantToUnfriend { get; set => SetField(ref field, value); }

    public string Explanation { get; set => SetField(ref field, value); } = "";

    protected abstract string Path { get; }

    public ReportViewModel WithContext(IProfile? profile)
    {
        Profile = profile;
        ProfileName = profile?.Name ?? "";
        // Without a profile the comparison is false, so unfriending is not offered.
        IsFriend = profile?.RelationshipState == RelationshipState.Approved;
        return this;
    }

    public void Submit()
    {
        // Close at the end makes a second call stop here, so a report is submitted only once.
        if (IsClosed)
            return;

        TrackReportSelection();
        Track(STEP_REPORT_END_PATH);
        SubmitReport();
        Close();
    }

    protected abstract void SubmitReport();

    protected virtual void TrackReportSelection()
    {
        if (WantToReport)
            Track(STEP_REPORT_WANT_TO_REPORT);
        if (WantToBlock)
            Track(STEP_REPORT_WANT_TO_BLOCK_PROFILE);
        if (WantToUnfriend)
            Track(STEP_REPORT_WANT_TO_UNFRIEND_PROFILE);
    }

    protected void Track(string location) => PathManager.TraversePath(Path, location, CLIENT_SOURCE_ZEPHRA);

    /// <summary>
    /// The copy made by "with" keeps the runtime type of the record, so the cast back to T succeeds
    /// and the particulars of the derived record survive.
    /// </summary>
    protected T WithChoices<T>(T particulars)
        where T : ReportData =>
        (T)((ReportData)particulars with { Profile = Profile, Reason = Reason, Report = WantToReport, Block = WantToBlock, Unfriend = WantToUnfriend });

    private void SetReason(ReportReason value)
    {
        // The wishes are reset before the reason is announced, so the screen that opens next finds
        // them ready. This happens even if the same reason is chosen again.
        WantToReport = value.Severity > ReportSeverity.Normal;
        WantToBlock = false;
        WantToUnfriend = false;
        Explanation = "";
        // Compares with the old reason, so it must come before the assignment below.
        if (value != reason && reasonLocations.TryGetValue(value, out var location))
            Track(location);

        if (value.Severity > ReportSeverity.Harmful)
        {
            // The field is set directly, before Submit reads it. No change is announced, so the
            // report view does not open the screen with the actions.
            reason = value;
            Submit();
        }
        else
        {
            // The name is given because the report view listens for the property, not for this
            // method. A reason of exactly Harmful severity ends up here.
            SetField(ref reason, value, nameof(Reason));
        }
    }
}

using Zephra.Social;

namespace Vyx2.Social;

/// <summary>The kinds of activities that exist only in this game.</summary>
public sealed class ActivityTypeVYX2 : ActivityType
{
    public const string UGC_CREATED = "UgcCreated";
    public const string SOMEONE_COMMENTED_ON_YOUR_UGC = "SomeoneCommentedOnYourUgc";

    private ActivityTypeVYX2()
    {
    }
}

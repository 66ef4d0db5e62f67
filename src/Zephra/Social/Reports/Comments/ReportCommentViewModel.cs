using Zephra.Creations;
using Zephra.UI;

namespace Zephra.Social;

public sealed class ReportCommentViewModel : ViewModel
{
    public UserComment? Comment { get; private set; }

    public bool Deletable { get; private set; }

    public ReportCommentViewModel WithContext(UserComment comment, bool deletable)
    {
        (Comment, Deletable) = (comment, deletable);
        return this;
    }
}

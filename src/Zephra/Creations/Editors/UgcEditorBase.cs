using Zephra.UI;

namespace Zephra.Creations;

/// <summary>The screen of an editor.</summary>
public abstract class UgcEditorBase : UILoadable
{
    public virtual void SetUgcType()
    {
    }
}

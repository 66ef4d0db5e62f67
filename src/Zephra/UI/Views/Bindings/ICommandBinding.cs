namespace Zephra.UI;

public interface ICommandBinding : IDisposable
{
    /// <summary>Checks again whether the command can run.</summary>
    void Refresh();
}

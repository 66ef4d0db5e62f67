namespace Zephra.UI;

public interface ICommandBinding : IDisposable
{
    /// <summary>Asks the command again whether it can run.</summary>
    void Refresh();
}

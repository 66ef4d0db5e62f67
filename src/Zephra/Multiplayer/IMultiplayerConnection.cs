/*
 * Describes a connection that gets its id after construction, through Initialize.
 */
namespace Zephra.Multiplayer;

public interface IMultiplayerConnection : IDisposable
{
    void Initialize(string id);

    bool IsConnected();
}

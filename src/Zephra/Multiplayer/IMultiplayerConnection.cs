namespace Zephra.Multiplayer;

public interface IMultiplayerConnection
{
    void Initialize(string id);

    bool IsConnected();
}

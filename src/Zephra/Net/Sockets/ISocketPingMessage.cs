namespace Zephra.Net;

/// <summary>Keeps a connection alive. Its time is in milliseconds since the program began.</summary>
public interface ISocketPingMessage : ISocketMessage
{
    void SetId(int id);

    void SetTime(int time);

    int GetId();

    int GetTime();
}

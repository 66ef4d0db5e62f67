namespace Zephra.Net;

/// <summary>A message that keeps a connection alive. Its time is in milliseconds since the program started.</summary>
public interface ISocketPingMessage : ISocketMessage
{
    void SetId(int id);

    void SetTime(int time);

    int GetId();

    int GetTime();
}

namespace Zephra.Net;

public interface ISocketPayloadDecoder
{
    /// <summary>Null for a packet that holds no message.</summary>
    ISocketPacketPayload? Decode(SocketPacket packet);
}

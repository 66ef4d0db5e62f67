namespace Zephra.Net;

public interface ISocketPayloadDecoder
{
    /// <summary>Gives null if the packet holds no message.</summary>
    ISocketPacketPayload? Decode(SocketPacket packet);
}

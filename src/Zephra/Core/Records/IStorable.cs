namespace Zephra.Core;

/// <summary>A model that outlasts the program as a small binary record.</summary>
public interface IStorable
{
    void ToBytes(ByteArray array);

    /// <summary>Reads what <see cref="ToBytes"/> wrote; an older record may end before the newest members.</summary>
    void FromBytes(ByteArray array);
}

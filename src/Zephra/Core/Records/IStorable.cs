namespace Zephra.Core;

/// <summary>A model that is saved as a small binary record.</summary>
public interface IStorable
{
    void ToBytes(ByteArray array);

    /// <summary>Reads a record written by <see cref="ToBytes"/>. Records of earlier versions may end before the newest members.</summary>
    void FromBytes(ByteArray array);
}

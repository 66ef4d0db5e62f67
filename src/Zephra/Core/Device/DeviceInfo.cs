using System.Globalization;
using System.Reflection;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace Zephra.Core;

public sealed class DeviceInfo : IDeviceInfo, IStorable
{
    private const string DEVICE_DATA_MODEL_HASHED = "device_data_model_hashed";
    private const uint RecordVersion = 1;
    private const int IdLength = SHA256.HashSizeInBytes * 2;
    private const int BytesInMegabyte = 1048576;

    public DeviceInfo()
    {
        StorageDataParserUtility.LoadData(DEVICE_DATA_MODEL_HASHED, RecordVersion, this);
        if (UserDeviceId.Length > 0)
            return;

        UserDeviceId = HashString(MachineId.Value ?? Guid.NewGuid().ToString());
        StorageDataParserUtility.WriteData(DEVICE_DATA_MODEL_HASHED, RecordVersion, this);
    }

    public string Hostname { get; init; } = Environment.MachineName;

    public string ApplicationTitle { get; } = Program.GetCustomAttribute<AssemblyProductAttribute>()?.Product ?? "";

    public string ApplicationVersion { get; } = VersionOf(Program);

    public string? ApplicationBuildId { get; set; }

    public string ApplicationEnvironment { get; } = GameConfig.Instance?.EnvironmentConfig.EnvironmentId() ?? "";

#if DEBUG
    public string ApplicationBuildType { get; } = "Debug";
#else
    public string ApplicationBuildType { get; } = "Release";
#endif

    public string ApplicationRuntimeVersion { get; } = VersionOf(typeof(App).Assembly);

    public string ApplicationBrowser { get; } = GetBrowserVersionPlugin.GetBrowserName();

    public string ApplicationPlatform { get; } = Platform.OSName;

    public string HardwareFingerprint => HashString($"{UserDeviceId} {Hostname} {PlayPlace.Current.Backend}".TrimEnd());

    public string HardwareMemoryTotal { get; } =
        (GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / BytesInMegabyte).ToString(CultureInfo.InvariantCulture);

    public string HardwareModelName { get; } = RuntimeInformation.OSArchitecture.ToString();

    public string HardwareOsName { get; } = RuntimeInformation.OSDescription;

    public string UserDeviceId { get; private set; } = "";

    private static Assembly Program => Assembly.GetEntryAssembly() ?? typeof(DeviceInfo).Assembly;

    /// <summary>Reads the id of the device. A damaged record is set aside, and the id stays empty.</summary>
    public void FromBytes(ByteArray array)
    {
        try
        {
            UserDeviceId = array.ReadUTFBytes() is { Length: IdLength } id ? id : throw new InvalidDataException("The id is not whole.");
        }
        catch (Exception e)
        {
            Log.Exception(e, "The id of this device is damaged");
            Managers.LocalStorageManager.SetAsideForDevice(DEVICE_DATA_MODEL_HASHED);
        }
    }

    public void ToBytes(ByteArray array) => array.WriteUTFBytes(UserDeviceId);

    private static string HashString(string text) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    private static string VersionOf(Assembly assembly) => assembly.GetName().Version?.ToString() ?? "";
}

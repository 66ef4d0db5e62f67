using System.Reflection;
using System.Security.Cryptography;
using System.Text;

namespace ContentPacker;

/// <summary>Keeps what was made of sources, until they or the code that made it change. Jobs may run side by side.</summary>
internal sealed class PackCache
{
    /// <summary>The build puts a hash of the packing code here.</summary>
    private static readonly byte[] Recipe = Encoding.UTF8.GetBytes(
        typeof(PackCache).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().Single(entry => entry.Key == nameof(Recipe)).Value!);

    private readonly string folder;

    public PackCache(string folder) => this.folder = Directory.CreateDirectory(folder).FullName;

    /// <param name="job">Names the work among all other; it becomes the name of a file.</param>
    /// <param name="inputs">Everything that the result depends on.</param>
    /// <param name="make">Does the work, where the inputs are not those of the last time.</param>
    public IReadOnlyList<ContentFile> Get(string job, IEnumerable<byte[]> inputs, Func<IEnumerable<ContentFile>> make)
    {
        var (path, stamp) = (Path.Combine(folder, job), StampOf(inputs));
        if (Read(path, stamp) is { } kept)
            return kept;

        var made = make().ToList();
        Write(path, stamp, made);
        return made;
    }

    /// <summary>Does jobs on all cores. Their files, and the first failure, come in the order of the jobs.</summary>
    public static List<ContentFile> InParallel<T>(IReadOnlyList<T> jobs, Func<T, IEnumerable<ContentFile>> make)
    {
        var results = new List<ContentFile>[jobs.Count];
        var failures = new ContentException?[jobs.Count];
        Parallel.For(0, jobs.Count, i =>
        {
            try
            {
                results[i] = [.. make(jobs[i])];
            }
            catch (ContentException problem)
            {
                failures[i] = problem;
            }
        });
        return failures.FirstOrDefault(failure => failure is not null) is { } first ? throw first : [.. results.SelectMany(files => files)];
    }

    private static string StampOf(IEnumerable<byte[]> inputs)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var input in inputs.Prepend(Recipe))
        {
            hash.AppendData(BitConverter.GetBytes(input.Length));
            hash.AppendData(input);
        }

        return Convert.ToHexString(hash.GetHashAndReset());
    }

    private static List<ContentFile>? Read(string path, string stamp)
    {
        if (!File.Exists(path))
            return null;

        using var reader = new BinaryReader(File.OpenRead(path));
        if (reader.ReadString() != stamp)
            return null;

        return [.. Enumerable.Range(0, reader.ReadInt32()).Select(_ => new ContentFile(reader.ReadString(), reader.ReadBytes(reader.ReadInt32())))];
    }

    private static void Write(string path, string stamp, List<ContentFile> files)
    {
        // A build that is stopped halfway must not leave half a file.
        var unfinished = $"{path}.{Environment.ProcessId}";
        using (var writer = new BinaryWriter(File.Create(unfinished)))
        {
            writer.Write(stamp);
            writer.Write(files.Count);
            foreach (var file in files)
            {
                writer.Write(file.Path);
                writer.Write(file.Bytes.Length);
                writer.Write(file.Bytes);
            }
        }

        File.Move(unfinished, path, overwrite: true);
    }
}

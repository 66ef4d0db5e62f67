using System.Reflection;
using System.Security.Cryptography;
using System.Text;

namespace ContentPacker;

/// <summary>Caches generated files until their sources or the packing code change. Several jobs may use it at the same time.</summary>
internal sealed class PackCache
{
    /// <summary>Hash of the packing code, which the build writes into the assembly.</summary>
    private static readonly byte[] Recipe = Encoding.UTF8.GetBytes(
        typeof(PackCache).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().Single(entry => entry.Key == nameof(Recipe)).Value!);

    private readonly string folder;

    public PackCache(string folder) => this.folder = Directory.CreateDirectory(folder).FullName;

    /// <param name="job">Unique name of the work; also the name of the cache file.</param>
    /// <param name="inputs">Everything that the result depends on.</param>
    /// <param name="make">Does the work if the inputs have changed since the last time.</param>
    public IReadOnlyList<ContentFile> Get(string job, IEnumerable<byte[]> inputs, Func<IEnumerable<ContentFile>> make)
    {
        var (path, stamp) = (Path.Combine(folder, job), StampOf(inputs));
        if (Read(path, stamp) is { } kept)
            return kept;

        var made = make().ToList();
        Write(path, stamp, made);
        return made;
    }

    /// <summary>
    /// Runs jobs on all processor cores. Their files come in the order of the jobs; of several failures, that of the first job is thrown.
    /// </summary>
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
        // Written to a temporary file first: a build that is stopped halfway must not leave half a file.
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

/*
 * Checks where MachineSecrets keeps a secret when its stores fail. Safe stands for the system's
 * store and throws while it is closed; SealedFiles keeps secrets in a folder. A new MachineSecrets
 * over the same folder plays the next start of the program, since it remembers nothing from the
 * one before. The tests with files return at once on Windows and check nothing there.
 */
using Engine.Desktop.Secrets;
using Engine.Storage;

namespace Engine.Desktop.Tests;

public sealed class MachineSecretsTests
{
    [Fact]
    public async Task Secrets_last_until_the_program_ends_where_the_safe_stays_closed()
    {
        var safe = new Safe();
        var secrets = new MachineSecrets(safe);
        await secrets.Set("token", "old");
        Assert.Equal("old", await safe.Get("token"));

        safe.IsClosed = true;
        // The safe throws, but Set does not pass that on: the secret stays in memory and hides the
        // old one.
        await secrets.Set("token", "new");
        Assert.Equal("new", await secrets.Get("token"));
        await secrets.Delete("token");
        Assert.Null(await secrets.Get("token"));
    }

    [Fact]
    public async Task Without_a_safe_secrets_outlast_the_program_in_files_that_do_not_show_them()
    {
        if (OperatingSystem.IsWindows())
            return;

        var folder = Directory.CreateTempSubdirectory("secrets-").FullName;
        // The closed safe refuses the secret, so it goes to the file.
        await new MachineSecrets(new Safe { IsClosed = true }, new SealedFiles(folder)).Set("guest", "open sesame");
        Assert.DoesNotContain("sesame", File.ReadAllText(Assert.Single(Directory.GetFiles(folder))));

        var safe = new Safe();
        var later = new MachineSecrets(safe, new SealedFiles(folder));
        await safe.Set("guest", "older");
        Assert.Equal("open sesame", await later.Get("guest"));
        // The file comes before the safe, as in Get, because it holds what the safe could not
        // take.
        Assert.Equal(["open sesame", "older"], await ((ISecretStore)later).GetAll("guest"));
        await later.Set("guest", "new");
        Assert.Equal(("new", "new"), (await safe.Get("guest"), await later.Get("guest")));
        // Without the recursive flag this throws if the folder is not empty, so it also checks
        // that the file went once the safe had the new secret.
        Directory.Delete(folder);
    }

    [Theory]
    [InlineData("damaged")]
    [InlineData("short")]
    public async Task A_file_that_nobody_can_read_is_put_aside_and_later_secrets_are_remembered(string content)
    {
        if (OperatingSystem.IsWindows())
            return;

        var folder = Directory.CreateTempSubdirectory("secrets-").FullName;
        await new SealedFiles(folder).Set("guest", "open sesame");
        var file = Assert.Single(Directory.GetFiles(folder));
        // "damaged" is filled up to 100 characters, while "short" keeps its five, so both a long
        // and a very short file are tried.
        await File.WriteAllTextAsync(file, content.PadRight(content == "short" ? 5 : 100));

        var secrets = new MachineSecrets(new SealedFiles(folder));
        Assert.Null(await secrets.Get("guest"));
        await secrets.Set("guest", "new");

        // A fresh store has to read the file, so memory cannot hide a failed write.
        Assert.Equal("new", await new MachineSecrets(new SealedFiles(folder)).Get("guest"));
        Assert.StartsWith(content, File.ReadAllText(Assert.Single(Directory.GetFiles(folder, "*.unreadable-*"))));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public async Task A_file_that_a_virus_scanner_holds_for_a_moment_keeps_its_secret()
    {
        if (OperatingSystem.IsWindows())
            return;

        var folder = Directory.CreateTempSubdirectory("secrets-").FullName;
        var secrets = new MachineSecrets(new SealedFiles(folder));
        await secrets.Set("guest", "open sesame");

        using (var scanner = new FileStream(Assert.Single(Directory.GetFiles(folder)), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            // Get starts while the file is locked and must keep trying; the lock goes 300 ms
            // later, before the result is awaited.
            var found = secrets.Get("guest");
            await Task.Delay(300);
            scanner.Dispose();
            Assert.Equal("open sesame", await found);
        }

        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public async Task A_secret_is_written_again_once_the_full_disk_has_room()
    {
        if (OperatingSystem.IsWindows())
            return;

        var folder = Path.Combine(Directory.CreateTempSubdirectory("secrets-").FullName, "secrets");
        var secrets = new MachineSecrets(new SealedFiles(folder));
        // The path of the folder is taken by a file, so nothing can be written below it. Set still
        // succeeds, and the secret is served from memory.
        await File.WriteAllTextAsync(folder, "A file in place of the folder fails each write, as a full disk does.");
        await secrets.Set("guest", "first");
        Assert.Equal("first", await secrets.Get("guest"));

        File.Delete(folder);
        await secrets.Set("guest", "second");

        Assert.Equal("second", await new MachineSecrets(new SealedFiles(folder)).Get("guest"));
        Directory.Delete(Path.GetDirectoryName(folder)!, recursive: true);
    }

    private sealed class Safe : ISecretStore
    {
        private readonly MemorySecrets content = new();

        public bool IsClosed { get; set; }

        public Task<string?> Get(string key) => Open().Get(key);

        public Task Set(string key, string secret) => Open().Set(key, secret);

        public Task Delete(string key) => Open().Delete(key);

        /// <summary>
        /// Get, Set and Delete come through here, so a closed safe throws from the call itself,
        /// before there is a task.
        /// </summary>
        private MemorySecrets Open() => IsClosed ? throw new IOException("closed") : content;
    }
}

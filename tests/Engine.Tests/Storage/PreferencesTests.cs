/*
 * Covers a key-value store that lives in a JSON file, with one key, "token", treated as secret.
 * Each test gets its own temporary folder, and Open makes a fresh store over the same path, which
 * stands for a restart of the program. A setter changes the values in memory and Flush writes
 * them, so a second Open shows what really reached the disk. The remaining tests damage the files
 * or block the write, and check that the store carries on with defaults or with the values it
 * holds.
 */
namespace Engine.Tests;

public sealed class PreferencesTests : IDisposable
{
    readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    Preferences Open() => new(folder.File("player.json"), "token");

    [Fact]
    public void Every_type_survives_a_restart_and_reads_its_default_once_deleted()
    {
        var store = Open();
        store.SetString("name", "ハル \"x\"");
        store.SetInt("step", -3);
        store.SetLong("until", long.MaxValue);
        store.SetFloat("volume", 0.1f);
        store.SetBool("seen", true);
        store.Flush();

        store = Open();
        Assert.Equal(
            ("ハル \"x\"", -3, long.MaxValue, 0.1f, true),
            (store.GetString("name"), store.GetInt("step"), store.GetLong("until"), store.GetFloat("volume"), store.GetBool("seen"))
        );
        foreach (string key in new[] { "name", "step", "until", "volume", "seen" })
            store.DeleteKey(key);
        Assert.False(store.HasKey("name"));
        Assert.Equal(
            ("", 0, 0L, 0f, false, true),
            (
                store.GetString("name"),
                store.GetInt("step"),
                store.GetLong("until"),
                store.GetFloat("volume"),
                store.GetBool("seen"),
                store.GetBool("seen", true)
            )
        );
    }

    [Fact]
    public void A_value_counts_at_once_and_is_written_with_the_next_flush_of_any_key()
    {
        var store = Open();
        store.SetString("token", "abc");
        Assert.Equal("abc", store.GetString("token"));
        // A second store sees only the disk, so the default here shows that SetString alone wrote
        // nothing.
        Assert.Equal("", Open().GetString("token"));
        store.SetInt("other", 1);
        store.Flush();
        Assert.Equal("abc", Open().GetString("token"));
    }

    [Fact]
    public void A_secret_is_encrypted_with_a_key_that_only_the_owner_reads()
    {
        var store = Open();
        store.SetString("token", "s3cret-value");
        store.SetString("name", "plain-value");
        store.Flush();

        string text = File.ReadAllText(folder.File("player.json"));
        Assert.Contains("plain-value", text);
        Assert.DoesNotContain("s3cret-value", text);
        if (!OperatingSystem.IsWindows())
            foreach (string file in Directory.GetFiles(folder.Path))
                Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));

        // With its key file gone the token can't be decrypted and reads as the default, while the
        // plain name in the same JSON survives.
        File.Delete(folder.File("player.key"));
        store = Open();
        Assert.Equal(("", "plain-value"), (store.GetString("token"), store.GetString("name")));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"name\": \"ha")]
    [InlineData("[1]")]
    [InlineData("{\"a\":1,\"a\":2}")]
    public void An_unreadable_file_is_kept_aside_and_the_defaults_count(string broken)
    {
        File.WriteAllText(folder.File("player.json"), broken);
        var store = Open();
        Assert.Equal("?", store.GetString("name", "?"));
        store.SetString("name", "new");
        store.Flush();

        Assert.Equal("new", Open().GetString("name"));
        // Exactly one file was set aside, and it still holds the broken text unchanged, so nothing
        // is lost when the new file is written.
        Assert.Equal(broken, File.ReadAllText(Assert.Single(Directory.GetFiles(folder.Path, "*.broken-*"))));
    }

    [Fact]
    public void A_store_that_cant_be_written_keeps_its_values_and_tries_again()
    {
        // A directory standing at this path makes the write fail. Flush must not throw, and must
        // leave the value pending so that the later Flush writes it without another SetInt.
        Directory.CreateDirectory(folder.File("player.json.new"));
        var store = Open();
        store.SetInt("step", 5);
        store.Flush();
        Assert.Equal(5, store.GetInt("step"));

        Directory.Delete(folder.File("player.json.new"));
        store.Flush();
        Assert.Equal(5, Open().GetInt("step"));
    }
}

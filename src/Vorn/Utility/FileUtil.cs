using System.Security.Cryptography;
using System.Text;
using Engine;

namespace Vorn.Utility;

/// <summary>Version hashes and whole files.</summary>
public static class FileUtil
{
    static readonly UTF8Encoding utf8 = new(encoderShouldEmitUTF8Identifier: false);

    public static Hash128 ComputeHash128FromString(string text) => Hash128.FromBytes(MD5.HashData(utf8.GetBytes(text)));

    /// <summary>False when there is no such file.</summary>
    public static bool LoadTexts(string path, out string readText)
    {
        bool found = LoadBytes(path, out byte[] bytes);
        readText = utf8.GetString(bytes);
        return found;
    }

    /// <summary>False when there is no such file.</summary>
    public static bool LoadBytes(string path, out byte[] readBuffer)
    {
        bool found = File.Exists(path);
        readBuffer = found ? File.ReadAllBytes(path) : [];
        return found;
    }

    public static bool SaveTexts(string path, string text) => SaveBytes(path, utf8.GetBytes(text));

    public static bool SaveBytes(string path, byte[] bytes)
    {
        SafeFile.Write(path, bytes, flushToDisk: false);
        return true;
    }

    public static void CreateDirectories(string path) => Directory.CreateDirectory(path);

    /// <summary>Desktops have no device backup to leave files out of.</summary>
    public static void SetNoBackupFlag() { }
}

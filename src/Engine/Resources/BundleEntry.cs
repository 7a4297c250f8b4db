namespace Engine;

/// <summary>One asset as it stands in a bundle file.</summary>
/// <param name="Path">Under which it is asked for. Assets of one path belong together: the first is the main one.</param>
/// <param name="Name">The name of its object.</param>
/// <param name="Uses">The entries that its object needs; they stand before it.</param>
/// <param name="IsShared">It only serves others, like the texture behind sprites, and is not handed out.</param>
readonly record struct BundleEntry(string Path, string Name, string Kind, int[] Uses, bool IsShared, int Start, int Length);

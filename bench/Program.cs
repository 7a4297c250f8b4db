using Bench;
using Engine;

if (args is [ContentFigures.TablesArgument, var server, var cache])
{
    ContentFigures.LoadTables(server, cache);
    return;
}

// What must stay fast. The server's calls wait for their answers, so they come before the engine's frames claim the thread.
ServerFigures.Run();
StartFigures.Run();
ContentFigures.Run();
TextFigures.Run();
ScreenFigures.Run();
AnimationFigures.Run();
GameFigures.Run();
ChangeFigures.Run();
ListFigures.Run();
SoundFigures.Run();
if (DesktopWindow.HasDisplay)
    SpriteFigures.Run();
else
    Console.WriteLine("10,000 moving sprites: not measured, there is no display (run under xvfb-run), short");

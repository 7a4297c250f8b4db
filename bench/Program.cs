using Bench;

// What must stay fast. Sprites need a window; without a display, run under xvfb-run.
TextFigures.Run();
ServerFigures.Run();
SpriteFigures.Run();

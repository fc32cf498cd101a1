"""The catalogues of the local server, for the scripts that fill the clubs from them or draw their pictures."""
import json
from pathlib import Path

SERVER = Path(__file__).resolve().parents[2] / "server"
CAST = SERVER / "replies/cast"


def read(name):
    return json.loads((CAST / f"{name}.json").read_text())


def by_picture(name):
    """A catalogue's entries under the names of their pictures: by_picture("coaches")["kijima"]."""
    return {Path(entry["filename"]).stem: entry for entry in read(name)}
